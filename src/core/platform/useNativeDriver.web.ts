/** For the option of this name: browsers have no animator beside the script. */
export const useNativeDriver = false;
