import type { ViewStyle } from "react-native";

/** How the stack shows a page: otherwise covered ones lose their size, and their lists their place. */
export const pageOptions = { presentation: "transparentModal" } as const;

/** The look of a page that another one covers. React Native's types don't know of it. */
export const coveredPage = { visibility: "hidden" } as ViewStyle;
