import type { ViewStyle } from "react-native";

/** How the stack shows a page. On phones it knows best itself. */
export const pageOptions = {};

/** The look of a page that another one covers. */
export const coveredPage: ViewStyle | undefined = undefined;
