import type { LinkingOptions } from "@react-navigation/native";
import type { RouteList } from "@/core/navigation/openPage";

/** Phones have a back button, or a gesture, that the navigator knows by itself. */
export const browserHistory: LinkingOptions<RouteList> | undefined = undefined;
