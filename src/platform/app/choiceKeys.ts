/** A phone's keyboard presses what it has chosen by itself. */
export function pressChoicesBySpace(): void {}
