/** Answers whether it took the press; listeners are asked newest first until one did. */
export type BackListener = () => boolean;
export type BackSubscription = {remove(): void};
