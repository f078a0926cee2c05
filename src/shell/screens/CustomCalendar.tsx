import { subYears } from "date-fns/subYears";
import { useState } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import type { PageProps } from "@/core/navigation/PageProps";
import { formatCalendarDay, toCalendarDay } from "@/core/time/calendarDays";
import { MonthCalendar } from "@/ui_kit/calendar/MonthCalendar";
import { CalendarFrame } from "./CalendarFrame";

/** In years. No player is older. */
const longestLife = 120;

/** A calendar to pick one day. It reaches back far enough for any birthday. */
export function CustomCalendar({ arguments: options, close }: PageProps<"CustomCalendar">) {
  const now = new Date();
  const latestBirthday = toCalendarDay(subYears(now, siteConfig().partner.minAgeUser));
  const start = options?.firstDay ?? `${now.getFullYear() - longestLife}-01-01`;
  const end = options?.lastDay ?? latestBirthday;
  const [chosen, setChosen] = useState(options?.day);
  // The month of the chosen day, or else of today, moved into the range that can be chosen.
  const [month, setMonth] = useState(
    () => [start, options?.day ?? toCalendarDay(now), end].sort()[1] ?? end,
  );
  return (
    <CalendarFrame
      title={options?.title}
      selectedDate={formatCalendarDay(chosen)}
      onReset={() => setChosen(undefined)}
      onConfirm={() => close(chosen)}
      testName="CustomCalendar"
    >
      <MonthCalendar
        month={month}
        onMonthChanged={setMonth}
        reach={{ start, end }}
        chosen={chosen === undefined ? undefined : { start: chosen, end: chosen }}
        onDayTap={(day) => {
          setChosen(day);
          setMonth(day);
        }}
        testName="CustomCalendar"
      />
    </CalendarFrame>
  );
}
