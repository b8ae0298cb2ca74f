import {element} from '../browser/element.web';

const DURATION_MS = {short: 2_000, long: 3_500};

const STYLE =
  'position: fixed; inset: auto auto 96px 50%; transform: translateX(-50%); box-sizing: border-box;' +
  'width: max-content; max-width: min(360px, 88vw); margin: 0; padding: 12px 20px; border: 0;' +
  'border-radius: 24px; background: #2b3338; color: #fff; font: 15px/1.4 system-ui, sans-serif;' +
  'text-align: center; white-space: pre-line; pointer-events: none; box-shadow: 0 4px 16px #0003';

let last = Promise.resolve();

/** One after the other, as the system does it. */
export function showToast(message: string, duration: 'short' | 'long' = 'short'): void {
  last = last.then(async () => {
    const toast = element('div', {style: STYLE, role: 'alert', popover: 'manual'}, message);
    document.body.append(toast);
    // As a popover it stands above open sheets and alerts.
    toast.showPopover?.();
    await new Promise(resolve => setTimeout(resolve, DURATION_MS[duration]));
    toast.remove();
  });
}
