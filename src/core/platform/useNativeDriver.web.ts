/** For `Animated`'s option of this name. Browsers have no native driver. */
export const useNativeDriver = false;
