/*
 * Draws a bar 40 points high with a sport's icon and its title, coloured by the current theme. The
 * title comes from the same helper as the navigation tabs'. Thanks to memo, a new render of the
 * parent redraws it only if it passes another sport object.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { SportModel } from "@/core/sport/treeModels";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { sportTitle } from "./NavigationTabs";

/** The header above the competitions of a sport. */
export const SportRow = memo(function SportRow({ sport }: { readonly sport: SportModel }) {
  // Renamed to the names of style properties, so that both can go into the style object below in
  // shorthand.
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.row, { backgroundColor, borderColor }]}>
      <SportIcon sportId={sport.id} />
      <AppText
        weight={600}
        role="heading"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID="SliverPopularMatchesView_Text_sportName"
      >
        {sportTitle(sport)}
      </AppText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 40,
    borderBottomWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
});
