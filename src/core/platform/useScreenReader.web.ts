/** Browsers don't tell. */
export const useScreenReader = (): boolean => false;

export const isScreenReaderOn = (): boolean => false;
