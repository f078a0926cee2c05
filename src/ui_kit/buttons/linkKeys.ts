import type { ViewProps } from "react-native";

/** A key handler for elements with the role "link". Phones need none. */
export const linkKeys: ViewProps = {};
