/** Whether a program uses the app. On phones none does. */
export const isAutomated: boolean = false;

/** Whether a test build has notes and unseen buttons for its testers. On phones nobody else has one. */
export const hasTesterHelp: boolean = true;
