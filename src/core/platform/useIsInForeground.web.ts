/** A browser shows no pictures of what it has left. */
export const useIsInForeground = (): boolean => true;
