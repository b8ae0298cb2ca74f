import {createTreeStorage} from '@/platform/storage/treeStorage';

/** Opening it takes longer than anything else at a start, so `metro.config.js` has it run first. */
export const rootStorage = createTreeStorage('root');
