import {shareText} from '@/platform/system/share';

type Message = {completedText: string; shareMessage: string};

export function useAITutorShare({completedText, shareMessage}: Message) {
  return {
    async handleSharePress() {
      await shareText(`${completedText}! ${shareMessage}`).catch(error =>
        console.debug('Error sharing content:', error),
      );
    },
  };
}
