/** A page is never told. */
export const getScreenCornerRadius = (): number => 0;
