/** Browsers show no snapshots of the app in a switcher. */
export const useIsInForeground = (): boolean => true;
