/*
 * Keeps a draft of the period and the month in view as separate state, so browsing doesn't alter
 * the choice. A tap passes the draft through pickPeriodDay, and findOpenDays then narrows the days
 * on offer. Confirming closes the page with the period.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { formatCalendarPeriod, today } from "@/core/time/calendarDays";
import { MonthCalendar } from "@/ui_kit/calendar/MonthCalendar";
import { findOpenDays, type PeriodDraft, pickPeriodDay } from "@/ui_kit/calendar/pickPeriodDay";
import { CalendarFrame } from "./CalendarFrame";

/** In years, how far back the calendar reaches. No bet or payment is older. */
const years = 120;

/** Picks a past period by which to filter a list, of up to one month unless `maxDays` says otherwise. */
export function CustomRoundedCalendar(props: PageProps<"CustomRoundedCalendar">) {
  const { arguments: options, close } = props;
  const { maxDays } = options ?? {};
  const [draft, setDraft] = useState<PeriodDraft>(options?.period ?? {});
  // An earlier period is shown by the month in which it ends.
  const [month, setMonth] = useState(options?.period?.end ?? today());
  const reach = { start: `${new Date().getFullYear() - years}-01-01`, end: today() };
  // A draft with a start alone counts as a period of one day, so it can be confirmed after a
  // single tap.
  const { start, end = start } = draft;
  // Without a start there is no period, and undefined goes to the frame, the calendar and close.
  const period = start !== undefined && end !== undefined ? { start, end } : undefined;
  return (
    <CalendarFrame
      title={options?.title}
      caption={
        maxDays === undefined
          ? translate("CALENDAR.LONGEST_PERIOD")
          : translate("CALENDAR.MOST_DAYS", { count: String(maxDays) })
      }
      selectedDate={formatCalendarPeriod(period)}
      onReset={() => {
        setDraft({});
        setMonth(today());
      }}
      onConfirm={() => close(period)}
      testName="CustomRoundedCalendar"
    >
      <MonthCalendar
        month={month}
        onMonthChanged={setMonth}
        reach={reach}
        open={findOpenDays(draft, maxDays) ?? reach}
        chosen={period}
        onDayTap={(day) => {
          // The draft, not the filled-in period, is passed on: otherwise a first tap would look
          // like a finished period.
          setDraft(pickPeriodDay(draft, day, maxDays));
          setMonth(day);
        }}
        testName="CustomRoundedCalendar"
      />
    </CalendarFrame>
  );
}
