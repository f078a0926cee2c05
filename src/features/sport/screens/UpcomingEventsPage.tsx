/*
 * Shows upcoming games grouped by day, with a choice of periods above them. The periods and the
 * list get the same controller, so both work on one set of games. It is started with the full list
 * rather than the short one.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { usePageController } from "@/core/state/usePageController";
import { PageHeader } from "@/page_frame/PageHeader";
import { GameListView } from "../components/GameListView";
import { groupGamesByDay } from "../components/gameListRows";
import { UpcomingPeriods } from "../featured/components/UpcomingPeriods";
import { UpcomingEventsController } from "../featured/UpcomingEventsController";

export function UpcomingEventsPage({ arguments: given }: PageProps<"UpcomingEventsPage">) {
  // The arguments may be missing, hence `given?.period`. The controller then gets `undefined` as
  // its period and has to settle on one itself.
  const list = usePageController(UpcomingEventsController, (list) =>
    list.start({ isShort: false, period: given?.period }),
  );
  return (
    <View style={styles.page}>
      <PageHeader title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.UPCOMING_EVENTS.TITLE")} />
      <View style={styles.periods}>
        <UpcomingPeriods list={list} />
      </View>
      <GameListView
        list={list}
        toRows={groupGamesByDay}
        namesCompetitions
        source="upcoming_events_page"
        empty={{
          drawing: "pitch",
          title: translate("SPORT.EMPTY_LIST_GAME.TITLE"),
          text: translate("TOP.UPCOMING.EMPTY"),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  periods: { paddingVertical: 4 },
});
