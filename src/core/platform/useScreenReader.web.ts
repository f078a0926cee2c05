/** Browsers don't tell. */
export const useScreenReader = (): boolean => false;
