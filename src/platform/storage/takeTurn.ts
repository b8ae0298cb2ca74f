/** Runs it once all that was started under the same name before has ended, in other browser tabs, too. */
export {inTurn as takeTurn} from '@/lib/inTurn';
