export const PASSED_BY_TAB = -1;
