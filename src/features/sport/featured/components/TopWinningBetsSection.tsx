/*
 * Lists large wins for a day, a week or a month, with chips to switch between them. The controller
 * holds the wins of all periods in one list, and the section filters it by the selected period, so
 * a switch needs no new request here. The selection starts from an index in the navigation values
 * and can be changed by a later one or by a chip, whichever comes last.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { TopWinningBetsController, type TopWinningDudType } from "../TopWinningBetsController";
import { WinningBetRow, WinningBetsHeader } from "./WinningBetRow";

/**
 * The order matters twice: the chips follow it, and a link's index points into it, so 1 means
 * "weekly".
 */
const periods: readonly TopWinningDudType[] = ["daily", "weekly", "monthly"];

const titles = {
  daily: "CASINO.WIN_PERIOD_FILTER.DAY",
  weekly: "CASINO.WIN_PERIOD_FILTER.WEEK",
  monthly: "CASINO.WIN_PERIOD_FILTER.MONTH",
};

/** The largest wins of other players. */
export const TopWinningBetsSection = () =>
  siteConfig().features.sportsBookLastWinners ? <TopWinningBets /> : null;

/**
 * Separate from the feature check above, so that with the feature off none of these hooks run and
 * nothing is subscribed.
 */
function TopWinningBets() {
  const bets = useController(TopWinningBetsController, ({ topBets }) => topBets);
  const status = useController(TopWinningBetsController, ({ status }) => status);
  useSectionWait(findLoadState(status, bets.length === 0) === "loading");
  const [period, selectPeriod] = usePeriod();
  // Hides the section only when no period has wins. If just the selected one is empty, the chips
  // stay and a note replaces the rows.
  if (bets.length === 0) return null;
  // The filter keeps the controller's order, and a row's place is its position in the result,
  // starting from 1.
  const shown = bets.filter(({ type }) => type === period);
  return (
    <View style={styles.section}>
      <SectionTitle icon="trophy" title={translate("SPORT.LAST_WINNERS.TITLE")} />
      <ChoiceChipStrip
        items={periods}
        current={period}
        labelOf={(period) => translate(titles[period])}
        onSelect={selectPeriod}
      />
      {shown.length > 0 ? (
        <>
          <WinningBetsHeader />
          {shown.map((bet, index) => (
            <WinningBetRow key={bet.dudId} bet={bet} place={index + 1} />
          ))}
        </>
      ) : (
        <SectionNote text={translate("SPORT.LAST_WINNERS.EMPTY")} />
      )}
    </View>
  );
}

/** The period of the listed wins, and a function to select another. A link can select it, too. */
function usePeriod() {
  const wanted = useNotifier(
    navigationValues,
    (values) => values.read("lastBigWinPeriodIndex").index,
  );
  // Remembers the link's index next to the period, to tell a new link from a choice made by hand.
  // No index counts as 0, "daily".
  const [choice, setChoice] = useState({ wanted, period: periods[wanted ?? 0] });
  // Setting state during the render makes React start over at once, before the old period is
  // shown. Say a link gives 1, "weekly", and the user then picks "monthly": the stored index is
  // still 1, so the choice stays. A link with 0 then differs and selects "daily". An index outside
  // the list, such as 7, keeps the current period.
  if (choice.wanted !== wanted) {
    setChoice({ wanted, period: periods[wanted ?? 0] ?? choice.period });
  }
  const select = (period: TopWinningDudType) => setChoice({ wanted, period });
  // The fallback covers a first index outside the list, when there is no earlier period to keep.
  return [choice.period ?? "daily", select] as const;
}

const styles = StyleSheet.create({ section: { paddingBottom: 16 } });
