/** Whether a program uses the app; browsers tell. */
export const isAutomated: boolean = globalThis.navigator?.webdriver === true;
