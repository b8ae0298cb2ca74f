import {localCloudOrigin} from '@/platform/localCloud';
import {settings} from '@/platform/settings';

const CLOSED_CHECK_MS = 300;

/**
 * Opens the local cloud's account chooser in a window, where a phone shows the provider's own page.
 * Gives the chosen account's token, "" when the provider sent none, and null for a closed window.
 */
export function chooseAccount(providerId: string): Promise<string | null> {
  if (settings.firebase) {
    throw new Error('Please use your e-mail address here, or sign in on your phone.');
  }
  const chooser = window.open(
    `${localCloudOrigin()}/_cloud/choose-account?providerId=${providerId}`,
    'choose-account',
    'popup,width=420,height=640',
  );
  if (!chooser) throw new Error('Your browser has blocked the window. Allow it and try again.');

  return new Promise(resolve => {
    const settle = (token: string | null) => {
      clearInterval(closedCheck);
      window.removeEventListener('message', onMessage);
      resolve(token);
    };
    const onMessage = ({source, data}: MessageEvent) => {
      if (source === chooser && data?.type === 'provider-account') settle(data.idToken ?? '');
    };
    window.addEventListener('message', onMessage);
    // A message sent just before the window closed is still on its way.
    const closedCheck = setInterval(() => {
      if (chooser.closed) setTimeout(settle, CLOSED_CHECK_MS, null);
    }, CLOSED_CHECK_MS);
  });
}
