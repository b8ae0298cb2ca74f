/*
 * Joins both texts, as in "Done! Try it too", and shares them; a failure only reaches the debug
 * log.
 */
import {shareText} from '@/platform/system/share';

type Message = {completedText: string; shareMessage: string; copiedText: string};

export function useAITutorShare({completedText, shareMessage, copiedText}: Message) {
  return {
    async handleSharePress() {
      await shareText(`${completedText}! ${shareMessage}`, copiedText).catch(error =>
        console.debug('Error sharing content:', error),
      );
    },
  };
}
