import type { ReactNode } from "react";
import { View } from "react-native";

/** Cancels the gallery's padding, for full-width components. */
export const EdgeToEdge = ({ children }: { readonly children: ReactNode }) => (
  <View style={{ marginHorizontal: -8 }}>{children}</View>
);
