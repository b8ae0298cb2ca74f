import type {PointerEvent} from 'react-native';

/**
 * For `onPointerDown` of a button that belongs to a text field, so that the learner can type on. A browser
 * would take the focus first, and what comes, goes or moves with it would be gone from under the finger.
 */
export const keepFocus = (event: PointerEvent) => event.preventDefault();
