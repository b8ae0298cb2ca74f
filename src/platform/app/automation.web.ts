/** Whether a program uses the app; browsers tell. */
export const isAutomated: boolean = globalThis.navigator?.webdriver === true;

/** Anybody may open a test build in a browser. */
export const hasTesterHelp: boolean = isAutomated;
