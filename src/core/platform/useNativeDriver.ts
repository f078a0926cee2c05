/** For the option of this name: the phone's own animator moves all but sizes. */
export const useNativeDriver = true;
