// Features that the app does not have yet, as the shell will use them. Whoever builds one changes
// the import where it is used to the real module, and deletes its lines here.

// Speaking: `AzureService` keeps its keys fresh.
export const useAzureKeysQuery = (_options: {enabled: boolean}) => {};

// The alphabet: a tab of its own.
export const useIsScriptTabVisible = () => false;
