/*
 * Fills its place in a carousel with a padded, rounded box in the theme's surface colour and shows
 * the given content on it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

/** Background for carousel cards without a picture. */
export function CarouselCard({ children }: { readonly children: ReactNode }) {
  const { surface: backgroundColor } = useAppTheme();
  return <View style={[styles.card, { backgroundColor }]}>{children}</View>;
}

const styles = StyleSheet.create({ card: { flex: 1, padding: 8, borderRadius: 5 } });
