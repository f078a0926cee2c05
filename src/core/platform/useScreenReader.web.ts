/** Browsers don't reveal it. */
export const useScreenReader = (): boolean => false;

export const isScreenReaderOn = (): boolean => false;
