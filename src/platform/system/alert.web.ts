import {element} from '../browser/element.web';
import type {AlertButton, AlertOptions} from '../types';

export type {AlertButton, AlertOptions};

const STYLES = {
  dialog:
    'box-sizing: border-box; width: min(320px, 88vw); padding: 24px 24px 12px; border: 0;' +
    'border-radius: 20px; color: #141a1e; font: 16px/1.5 system-ui, sans-serif; box-shadow: 0 8px 32px #0004',
  title: 'margin: 0 0 8px; font-size: 20px; line-height: 1.3',
  message: 'margin: 0 0 8px; white-space: pre-line; color: #3d474d',
  buttons: 'display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin-top: 8px',
  button:
    'min-height: 48px; padding: 0 14px; border: 0; border-radius: 12px; background: none;' +
    'color: #0b62c4; font: 600 16px system-ui, sans-serif; cursor: pointer',
};

/** The browser's own dialog element stands above everything, open sheets included. */
export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{text: 'OK'}],
  {cancelable = false, onDismiss}: AlertOptions = {},
): void {
  const dialog = element('dialog', {style: STYLES.dialog, role: 'alertdialog'});
  const close = (then?: () => void) => {
    dialog.close();
    dialog.remove();
    then?.();
  };
  if (title) dialog.append(element('h2', {style: STYLES.title}, title));
  if (message) dialog.append(element('p', {style: STYLES.message}, message));
  const row = element('div', {style: STYLES.buttons});
  for (const {text, onPress} of buttons) {
    const button = element('button', {style: STYLES.button, type: 'button'}, text);
    button.addEventListener('click', () => close(onPress));
    row.append(button);
  }
  dialog.append(row);
  dialog.setAttribute('aria-label', title || message);

  // The press of Escape ends here. It closes the alert only when the key comes up again: what
  // stands below the alert listens for that, too, and would otherwise be closed with it.
  dialog.addEventListener('keydown', event => {
    event.stopPropagation();
    if (event.key === 'Escape') event.preventDefault();
  });
  dialog.addEventListener('keyup', event => {
    event.stopPropagation();
    if (event.key === 'Escape' && cancelable) close(onDismiss);
  });
  dialog.addEventListener('cancel', event => event.preventDefault());
  dialog.addEventListener('click', event => {
    if (cancelable && event.target === dialog && isBeside(dialog, event)) close(onDismiss);
  });
  document.body.append(dialog);
  dialog.showModal();
}

function isBeside(dialog: Element, {clientX, clientY}: MouseEvent): boolean {
  const {left, right, top, bottom} = dialog.getBoundingClientRect();
  return clientX < left || clientX > right || clientY < top || clientY > bottom;
}
