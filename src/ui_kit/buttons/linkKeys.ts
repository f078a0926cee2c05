import type { ViewProps } from "react-native";

/** For elements with the role "link". Phones need none. */
export const linkKeys: ViewProps = {};
