/** For `Animated`'s option of this name. The native driver can animate everything but sizes. */
export const useNativeDriver = true;
