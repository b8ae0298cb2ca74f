/** Whether a program uses the app. On phones none does. */
export const isAutomated: boolean = false;
