import type { ReactNode } from "react";
import { View } from "react-native";

/** For what takes the whole width of a page, which the gallery's own edge would narrow. */
export const EdgeToEdge = ({ children }: { readonly children: ReactNode }) => (
  <View style={{ marginHorizontal: -8 }}>{children}</View>
);
