/**
 * The `tabIndex` of a button that goes with the focus of a text field, for who tabs on wants the next field. On
 * Android such a button could no longer be pressed by voice or a switch.
 */
export const PASSED_BY_TAB = undefined;
