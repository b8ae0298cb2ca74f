/** On phones the navigation container hears the back button by itself. */
export function useBackNavigation(): void {}
