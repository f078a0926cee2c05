/*
 * Shows the player's sport stakes, wins, returns and profit for a period they can change. An inner
 * component starts SportActivityController and follows its range, loading status and report.
 * Changing the period opens the filter sheet, and the range it returns is loaded into the same
 * controller, which brings the page up to date.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { formatCalendarPeriod } from "@/core/time/calendarDays";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { ReportSkeleton, ReportTable } from "../reports/components/ReportTable";
import { SportActivityController } from "../reports/SportActivityController";

/**
 * Returns a key, not a text: the table rows take it as it is, and the other uses translate it.
 */
const keyOf = (name: string) => `SETTINGS.WIN_LOSS.${name}`;

/** The player's stakes and wins in sport. */
export const WinLossPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate(keyOf("TITLE"))} />
    <PlayersOnly>
      <Report />
    </PlayersOnly>
  </View>
);

/**
 * Rendered inside PlayersOnly, so the controller is started by this component and not by the page
 * around it.
 */
function Report() {
  const activity = usePageController(SportActivityController, (it) => it.start());
  // The range serves both as the section title and as the starting point of the filter sheet.
  const range = useNotifier(activity, (it) => it.range);
  const status = useNotifier(activity, (it) => it.report.status);
  const report = useNotifier(activity, (it) => it.report.value);
  const leftToRight = useLeftToRight();
  // Waits for the sheet to close. If the player leaves it without applying, there is no range, and
  // the current report stays without a new load.
  const change = async () => {
    const next = await openSheet("WinLossFilterPage", { range });
    if (next) activity.load(next);
  };
  // The empty state and the error share one title. load is handed over as a bare reference, so it
  // must work without being called on the report.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <AppText color="textSecondary" style={styles.words}>
        {translate(keyOf("DESCRIPTION"))}
      </AppText>
      <SectionHeader
        title={leftToRight(formatCalendarPeriod(range))}
        link={{ text: translate(keyOf("CHANGE")), onTap: change }}
      />
      <PageContent
        status={status}
        isEmpty={!report}
        skeleton={<ReportSkeleton />}
        empty={{ drawing: "receipt", title: translate(keyOf("NO_DATA.TITLE")) }}
        errorTitle={translate(keyOf("NO_DATA.TITLE"))}
        onRetry={activity.report.load}
      >
        {report && (
          <ReportTable
            rows={[
              [keyOf("WIN_LOSS_DATA.SPORT_STAKE.TITLE"), report.sportStake],
              [keyOf("WIN_LOSS_DATA.SPORT_WIN.TITLE"), report.sportWin],
              [keyOf("WIN_LOSS_DATA.SPORT_RETURN_AMOUNT.TITLE"), report.sportReturnAmount],
              [keyOf("WIN_LOSS_DATA.PROFIT.TITLE"), report.profit],
            ]}
          />
        )}
      </PageContent>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  words: { padding: 16 },
});
