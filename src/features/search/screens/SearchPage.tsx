/*
 * Keeps the typed text and passes each change to the sport search and, where there is a casino, to
 * the casino search. Both controllers live here rather than in the halves, so switching halves
 * keeps their results and the counts cover the hidden half too. The selected half only decides
 * which results are rendered below the app bar.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { hasCasino } from "@/core/config/hasCasino";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { CasinoSearchController } from "@/features/casino/search/CasinoSearchController";
import { CasinoSearch } from "@/features/casino/search/components/CasinoSearch";
import { useFoundCount } from "@/features/casino/search/components/useFoundCount";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { PopularGamesOfCasino } from "../components/PopularGamesOfCasino";
import { SportSearch } from "../components/SportSearch";
import { SearchController } from "../SearchController";

/**
 * The order must match the titles and counts of the segmented control, which reports its choice as
 * an index: 0 is sport, 1 is casino.
 */
const halves = ["sport", "casino"] as const;

/** Searches sport and casino at once while the player types, so that no hit is missed. */
export function SearchPage({ arguments: { section } }: PageProps<"SearchPage">) {
  const canSearchCasino = hasCasino();
  // `section` only sets the half shown first. Without a casino it's ignored, as there'd be no
  // control to switch back with.
  const [half, setHalf] = useState(canSearchCasino ? section : "sport");
  const [text, setText] = useState("");
  const sport = usePageController(SearchController, (search) => {
    // Must come before the first search: it adds the listener that reports searches without
    // results.
    search.start();
    logAnalyticsEvent("search_screen_view", { place: section });
  });
  // Exists without a casino too, since hooks can't be called conditionally, but then gets no text.
  const casino = usePageController(CasinoSearchController, () => undefined);
  // An ended search counts as 0, whatever its list holds.
  const games = useNotifier(sport, ({ query, games }) => (query === "" ? 0 : games.length));
  const casinoGames = useFoundCount(casino) ?? 0;
  // The field keeps the text as typed, while the sport search trims it and ignores short ones:
  // after "kes", typing "ke" shows "ke" in the field but still the games for "kes". A picked
  // competition puts its name in the field and passes its id; the next typed letter comes without
  // an id and so searches by name.
  const type = (text: string, competitionId?: number) => {
    setText(text);
    sport.search(text, competitionId);
    if (canSearchCasino) casino.search(text);
  };
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <View style={styles.field}>
            <SearchTextField
              value={text}
              onChanged={type}
              hint={translate("SEARCH.HINT_TEXT")}
              autoFocus
              testID="SearchTextFieldAppBar_CustomTextField_SEARCH"
            />
          </View>
        }
        bottom={
          canSearchCasino ? (
            <View style={styles.halves}>
              <AppBarBottomSegmentedControl
                selectedIndex={halves.indexOf(half)}
                titles={[
                  translate("SEARCH.TABS.SPORT.TITLE"),
                  translate("SEARCH.TABS.CASINO.TITLE"),
                ]}
                counts={[games, casinoGames]}
                onChanged={({ index = 0 }) => setHalf(halves[index] ?? "sport")}
              />
            </View>
          ) : undefined
        }
      />
      {half === "sport" ? (
        <SportSearch search={sport} onPick={({ id, name }) => type(name, id)} />
      ) : (
        <CasinoSearch search={casino} place="casino_games_search_group">
          <PopularGamesOfCasino />
        </CasinoSearch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  halves: { paddingTop: 8 },
  field: { flex: 1, paddingEnd: 8 },
});
