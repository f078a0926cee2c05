/*
 * Shows the starred sport games or the starred casino games, one half at a time. Brand and
 * configuration decide which halves exist, the page's `kind` picks the first one shown, and the
 * segmented control changes it afterwards. Title, count and component of a half stand in one
 * entry, so the bar and the content stay in step through a single index.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { frameValues } from "@/core/brand/frameValues";
import { sportValues } from "@/core/brand/sportValues";
import { hasCasino } from "@/core/config/hasCasino";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { FavoriteCasino } from "../components/FavoriteCasino";
import { FavoriteSports } from "../components/FavoriteSports";

/** All that the player has starred. */
export function FavoritesPage({ arguments: { kind } }: PageProps<"FavoritesPage">) {
  const sports = useController(FavoritesController, ({ gameIds }) => gameIds.length);
  const casino = useController(FavoritesController, ({ casinoIds }) => casinoIds.length);
  const halves = [
    ...(frameValues.hasSportFavorites
      ? [{ title: "FAVORITES.TABS.SPORT", count: sports, Content: FavoriteSports }]
      : []),
    ...(hasCasino()
      ? [{ title: "FAVORITES.TABS.CASINO", count: casino, Content: FavoriteCasino }]
      : []),
  ];
  // Casino is the last half, so the last index finds it: 1 with both halves, 0 with casino alone.
  // If only sport exists, "casino" leads there too. With no halves the index is -1 or 0, and no
  // content is found.
  const [index, setIndex] = useState(kind === "casino" ? halves.length - 1 : 0);
  const Content = halves[index]?.Content;
  // Depends on `kind` alone, so changing the half doesn't log another view.
  useEffect(() => logAnalyticsEvent("my_favorite_screen_view", { place: kind }), [kind]);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("FAVORITES.PAGE_TITLE")}
        bottom={
          halves.length > 1 && sportValues.hasFavoriteTabs ? (
            <AppBarBottomSegmentedControl
              selectedIndex={index}
              titles={halves.map(({ title }) => translate(title))}
              counts={halves.map(({ count }) => count)}
              onChanged={({ index = 0 }) => setIndex(index)}
            />
          ) : undefined
        }
      />
      {Content && <Content />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
