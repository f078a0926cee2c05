/*
 * Shows a date field, a period field and a month calendar, with the state each needs to react to
 * input. The two fields keep their own values, while the calendar works on a separate draft, so
 * taps on its days leave the period field alone. Each tap sends the draft through pickPeriodDay,
 * and the new draft then decides which days are open and which are marked.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type CalendarDay, type CalendarPeriod, today } from "@/core/time/calendarDays";
import { MonthCalendar } from "@/ui_kit/calendar/MonthCalendar";
import { findOpenDays, pickPeriodDay } from "@/ui_kit/calendar/pickPeriodDay";
import { CustomDateField } from "../fields/CustomDateField";
import { CustomPeriodField } from "../fields/CustomPeriodField";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

const start = "2026-03-04";
const end = "2026-03-12";

/** Date fields and calendars. */
export function DatesGallery() {
  // Starts undefined to show the field without a date; the period beside it starts filled.
  const [birthday, setBirthday] = useState<CalendarDay>();
  const [period, setPeriod] = useState<CalendarPeriod | undefined>({ start, end });
  // Partial, because a period that is being picked can have a start and no end yet.
  const [draft, setDraft] = useState<Partial<CalendarPeriod>>({ start, end });
  // The calendar opens at today's month whatever the draft holds, so the marked days can lie on
  // another month.
  const [month, setMonth] = useState(today());
  const reach = { start: "1906-01-01", end: today() };
  // With a start alone, the end falls back to it: a draft of only "2026-03-04" marks that single
  // day. Without a start the value is falsy, and the calendar gets undefined.
  const chosen = draft.start && { start: draft.start, end: draft.end ?? draft.start };
  return (
    <>
      <GallerySection title="Fields">
        <View style={styles.fields}>
          <CustomDateField label="Date of birth" value={birthday} onChanged={setBirthday} />
          <CustomPeriodField label="Period" value={period} onChanged={setPeriod} />
        </View>
      </GallerySection>
      <GallerySection title="A month">
        <EdgeToEdge>
          <MonthCalendar
            month={month}
            onMonthChanged={setMonth}
            reach={reach}
            open={findOpenDays(draft) ?? reach}
            chosen={chosen || undefined}
            onDayTap={(day) => setDraft(pickPeriodDay(draft, day))}
            testName="Gallery"
          />
        </EdgeToEdge>
      </GallerySection>
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
