const CHOICES = ['radio', 'checkbox', 'tab'].map(role => `div[role="${role}"]`).join();

/** As browsers do with choices of their own; the library has Space press buttons alone. */
export function pressChoicesBySpace(): void {
  addEventListener('keydown', event => {
    const {key, repeat, target} = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
}
