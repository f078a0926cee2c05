/*
 * Shows a strip of the week's days above the games of the chosen day. The controller holds that
 * day: a tap on a chip goes to it, and both the strip and the list follow from there, so the page
 * has no copy of the day to keep in step.
 */
import { StyleSheet, View } from "react-native";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { type CalendarDay, startOfDay } from "@/core/time/calendarDays";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { listWeek } from "../calendar/listWeek";
import { WeekGamesController } from "../calendar/WeekGamesController";
import { GamesListPageView } from "../components/GamesListPageView";

/** The games of the next seven days, one day at a time. */
export function LiveCalendarPage({ arguments: titled }: PageProps<"LiveCalendarPage">) {
  // Selects the day that the controller already has, which loads the first list without a tap.
  const list = usePageController(WeekGamesController, (list) => list.selectDay(list.day));
  const day = useNotifier(list, ({ day }) => day);
  // The arguments may be missing, and `||` also replaces an empty title with the default one.
  return (
    <GamesListPageView
      title={titled?.title || translate("LEFT_DRAWER.LIVE_CALENDAR")}
      header={
        <View style={styles.days}>
          <ChoiceChipStrip
            items={listWeek()}
            current={day}
            labelOf={labelOf}
            testIdOf={(day) => `DayEventFilterWidget_buildCell_Text_${labelOf(day)}`}
            onSelect={(day) => list.selectDay(day)}
          />
        </View>
      }
      list={list}
      namesCompetitions
      empty={{
        drawing: "pitch",
        title: translate("LIVE_CALENDAR.EMPTY_TITLE"),
        text: translate("LIVE_CALENDAR.EMPTY_TEXT"),
      }}
      source="live_calendar"
    />
  );
}

/**
 * Formats the day from its start. Chips and their test ids share this function, so they can't
 * differ.
 */
const labelOf = (day: CalendarDay) => dateFormatPattern(startOfDay(day), "dayMonthWeekday");

const styles = StyleSheet.create({ days: { height: 48, justifyContent: "center" } });
