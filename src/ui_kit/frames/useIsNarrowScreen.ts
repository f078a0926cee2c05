import { useWindowDimensions } from "react-native";

/** Phones are narrow. From 600 on there is room for four columns instead of two. */
export const useIsNarrowScreen = (): boolean => useWindowDimensions().width < 600;
