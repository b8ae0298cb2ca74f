import type {PointerEvent} from 'react-native';

/**
 * For `onPointerDown` of a button that comes, goes or moves with a text field's focus. A browser
 * would take the focus first, and the button would be gone from under the finger before its press.
 */
export const keepFocus = (event: PointerEvent) => event.preventDefault();
