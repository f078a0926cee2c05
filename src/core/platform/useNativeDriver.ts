/**
 * For `Animated`'s option of this name. The native driver can't animate the layout, such as sizes and
 * margins.
 */
export const useNativeDriver = true;
