/** Always true: browsers have no app switcher, in which the app's content would have to be hidden. */
export const useIsInForeground = (): boolean => true;
