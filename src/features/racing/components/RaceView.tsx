/*
 * Builds the race page: `raceTabsOf` turns the current game into tabs, and the selected one
 * decides whether a forecast picker, the match bets or a runner list is drawn. Header and tab bar
 * are made here and handed to that component as `top` and `bar`. The selection and the folded
 * match bets are kept here too, so they outlast a switch of tabs. Both forecast controllers follow
 * the game whichever tab is open.
 */
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RacingForecastController } from "@/features/betslip/builder/forecast/RacingForecastController";
import {
  forecastProviders,
  type RacingForecastKind,
} from "@/features/betslip/builder/forecast/racingForecast";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { allOpen, toggleSection } from "@/features/sport/lists/Folding";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { raceTabsOf } from "../raceTabs";
import { hasStartingPrices, isRaceOff } from "../racingTypes";
import { ForecastPicker } from "./ForecastPicker";
import { MatchBetList } from "./MatchBetList";
import { RaceHeader } from "./RaceHeader";
import { RunnerList } from "./RunnerList";

/** The page of a race: its runners and all markets. */
export function RaceView({ page }: { readonly page: GameSubscriptionController }) {
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  const game = useNotifier(page, ({ game }) => game);
  // Holds the tab's key and not its position, because the tabs are derived anew from the game and
  // may shift.
  const [selected, setSelected] = useState("");
  useRunners(page, "forecast");
  useRunners(page, "tricast");
  const [folding, setFolding] = useState(allOpen);
  // The functional update needs no dependencies, so the callback keeps its identity and still
  // works on the latest folding.
  const toggleBet = useCallback(
    (marketId: number) => setFolding((folding) => toggleSection(folding, marketId)),
    [],
  );
  if (!game) return null;
  const tabs = raceTabsOf(game);
  // An unknown key gives -1, which becomes 0: the first tab shows before a choice is made and when
  // the chosen one is gone. If there are no tabs at all, `tab` is undefined and the empty state
  // below takes over.
  const index = Math.max(
    0,
    tabs.findIndex(({ key }) => key === selected),
  );
  const tab = tabs[index];
  const top = <RaceHeader page={page} />;
  if (!tab) {
    const isOff = isRaceOff(game.fields);
    return (
      <View style={styles.page}>
        {top}
        <EmptyStateView
          drawing="track"
          title={translate(isOff ? "GAME_VIEW.RACE_OFF_TITLE" : "RACING.MARKET.EMPTY.TITLE")}
          text={translate(isOff ? "GAME_VIEW.RACE_OFF_TEXT" : "RACING.MARKET.EMPTY.DESCRIPTION")}
        />
      </View>
    );
  }
  const bar = (
    <View style={[styles.tabs, { backgroundColor, borderColor }]}>
      <TextTabs
        tabs={tabs}
        selectedIndex={index}
        onSelected={(index) => setSelected(tabs[index]?.key ?? "")}
      />
    </View>
  );
  const { key, markets, forecast } = tab;
  const common = { page, top, bar };
  if (forecast) return <ForecastPicker {...common} markets={markets} key={key} kind={forecast} />;
  if (key === "matchBets") {
    return <MatchBetList {...common} markets={markets} folding={folding} onToggled={toggleBet} />;
  }
  // The remaining tabs draw only their first market, and nothing if they have none. Their `key`
  // gives each tab a list of its own, so state isn't carried between them.
  const [market] = markets;
  const mayHaveSp = key === "runners" && hasStartingPrices(game.fields.sport.id);
  return market && <RunnerList {...common} market={market} mayHaveSp={mayHaveSp} key={key} />;
}

/**
 * While the page is open, keeps the forecast controller informed of withdrawn runners and of whether the
 * race takes bets.
 */
function useRunners(page: GameSubscriptionController, kind: RacingForecastKind) {
  const forecast = useController(RacingForecastController, forecastProviders[kind]);
  useEffect(() => {
    const dispose = forecast.enter(page.gameId);
    // Called once by hand for a game that is already there, then on each notice from the page.
    // Cleanup stops the listener before `dispose`, so nothing is followed after the visit has
    // ended.
    const follow = () => page.game && forecast.follow(page.game);
    follow();
    const stop = page.addListener(follow);
    return () => {
      stop();
      dispose();
    };
  }, [page, forecast]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { minHeight: 49, borderBottomWidth: 1 },
});
