/*
 * Shows one of two win carousels under a tab bar, provided that the build allows real money gaming
 * and the site's settings turn the section on. The chosen tab lives in navigationValues rather
 * than in component state: a tap writes it there, and the section reads it back to pick the
 * carousel. Both lists belong to one CasinoWinsController, whose `watch` is handed to
 * useWhileVisible. The period chips go into the biggest wins' carousel as children, so the other
 * tab has none.
 */
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { useWhileVisible } from "../../components/useWhileVisible";
import { CasinoWinsController, type PeriodType, winPeriods } from "../CasinoWinsController";
import { WinsCarousel } from "./WinsCarousel";

const place = "casino_slots";

/**
 * The position counts: index 0 leads to the latest wins, 1 to the biggest, and the same index
 * finds the event to log.
 */
const tabs = [
  { title: "CASINO.LAST_BIG_WIN.LAST_WINNERS", event: "casino_last_winners_click" },
  { title: "CASINO.LAST_BIG_WIN.TOP_WINNERS", event: "casino_top_winners_click" },
];

/** The latest and the biggest wins of the casino. */
export const CasinoLastBigWinSection = () =>
  buildSettings.realMoneyGamingEnabled && siteConfig().casino.lastBigWin ? <Wins /> : null;

/**
 * The hooks are here and not in the exported component, so they don't run where the section is
 * turned off.
 */
function Wins() {
  const controller = useController(CasinoWinsController);
  const ref = useWhileVisible(() => controller.watch());
  // Without a stored index the first tab is selected.
  const tab = useNotifier(navigationValues, (values) => values.read("lastBigWinIndex").index ?? 0);
  const selectTab = (index: number) => {
    logAnalyticsEvent(tabs[index]?.event ?? "", { user_id: currentUserId(), place });
    navigationValues.setValue("lastBigWinIndex", { index });
  };
  // The carousels differ in their keys, so React mounts a new one when the tab changes. With a
  // shared key the counter's state would carry over: after 7/10, the other list would also begin
  // at 7.
  return (
    <View ref={ref} testID="CasinoSlotsTabBar_LastBigWinSection" style={styles.section}>
      <TextTabBarButton
        titles={tabs.map(({ title }) => translate(title))}
        selectedIndex={tab}
        onTap={selectTab}
        testID="CasinoLastBigWinWidget_TextTabBarButton"
        isScrollable
      />
      {tab === 0 ? (
        <WinsCarousel
          key="last"
          list={controller.lastWins}
          onRetry={controller.loadLastWins}
          testID="CasinoLastBigWinWidget_WinPeriodFilterWidget_lastWinners"
        />
      ) : (
        <WinsCarousel
          key="big"
          list={controller.bigWins}
          onRetry={controller.loadBigWins}
          testID="CasinoLastBigWinWidget_WinPeriodFilterWidget_lastBigWinners"
        >
          <WinPeriods />
        </WinsCarousel>
      )}
    </View>
  );
}

/**
 * The Record type demands a title for each PeriodType, so a period without one doesn't compile.
 */
const periodTitles: Readonly<Record<PeriodType, string>> = {
  day: "CASINO.WIN_PERIOD_FILTER.DAY",
  week: "CASINO.WIN_PERIOD_FILTER.WEEK",
  month: "CASINO.WIN_PERIOD_FILTER.MONTH",
};

/** Selects the period of the big wins. */
function WinPeriods() {
  const current = useController(CasinoWinsController, ({ period }) => period);
  return (
    <ChoiceChipStrip
      items={winPeriods}
      current={current}
      labelOf={(period) => translate(periodTitles[period])}
      testIdOf={(period, isSelected) =>
        `WinPeriodFilterWidget_${translate(periodTitles[period])}_(isSelected=${isSelected})`
      }
      onSelect={(period) => {
        logAnalyticsEvent("casino_period_click", { user_id: currentUserId(), place });
        // What's stored is a position, so its meaning depends on the order of `winPeriods`.
        navigationValues.setValue("lastBigWinPeriodIndex", { index: winPeriods.indexOf(period) });
      }}
    />
  );
}

const styles = StyleSheet.create({ section: { paddingBottom: 8 } });
