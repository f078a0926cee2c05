import type { ViewProps } from "react-native";

/** For whatever has the role "link". Phones open it themselves. */
export const linkKeys: ViewProps = {};
