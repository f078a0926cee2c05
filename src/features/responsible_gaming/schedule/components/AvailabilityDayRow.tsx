/*
 * Shows one weekday's opening and closing times and lets the player change either of them on a
 * sheet. The schedule's UTC texts are turned into the phone's time zone for display, and a chosen
 * time is turned back into UTC before it's reported. The row keeps no state: a new time appears
 * only when the parent passes the schedule back in.
 */
import { StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { currentLocale } from "@/core/localization/currentLocale";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { AppText } from "@/ui_kit/text/AppText";
import type { SelfExclusionSchedule } from "../SelfExclusionSchedule";
import { formatUtcTime, parseUtcTimeOfDay } from "../utcTimeOfDay";
import { TimeField } from "./TimeField";

interface Props {
  readonly dayName: string;
  readonly schedule: SelfExclusionSchedule;
  /** Whether to say which time is missing. */
  readonly showsErrors: boolean;
  readonly onChanged: (schedule: SelfExclusionSchedule) => void;
}

const textOf = (key: string) => translate(`SETTINGS.AVAILABILITY_PERIOD.TIME_PICKER.${key}`);

/** One weekday, with the times at which the account opens and closes. */
export function AvailabilityDayRow({ dayName, schedule, showsErrors, onChanged }: Props) {
  // Undefined for null and for texts that can't be read; the field then shows its hint.
  const from = parseUtcTimeOfDay(schedule.timeFrom);
  const to = parseUtcTimeOfDay(schedule.timeTo);
  const choose = async (which: "START" | "END") => {
    const title = `${dayName}, ${textOf(`${which}.TITLE`).toLocaleLowerCase(currentLocale())}`;
    // The other time goes along as the bound. With a start of 10:00, the end is picked with
    // `after` at 10:00.
    const options = which === "START" ? { time: from, before: to } : { time: to, after: from };
    const chosen = await openSheet("TimePickerPage", { title, ...options });
    if (!chosen) return;
    const time = formatUtcTime(chosen);
    // The copy keeps the weekday, the type and the other time just as they came, even a time that
    // can't be read.
    onChanged({ ...schedule, ...(which === "START" ? { timeFrom: time } : { timeTo: time }) });
  };
  const errorOf = (time: Json) => (showsErrors && time === null ? textOf("ERROR") : undefined);
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {dayName}
        </AppText>
      </View>
      <TimeField
        name={`${dayName}, ${textOf("START.TITLE")}`}
        hint={textOf("START.HINT")}
        value={from}
        errorText={errorOf(schedule.timeFrom)}
        onTap={() => choose("START")}
      />
      <TimeField
        name={`${dayName}, ${textOf("END.TITLE")}`}
        hint={textOf("END.HINT")}
        value={to}
        errorText={errorOf(schedule.timeTo)}
        onTap={() => choose("END")}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingStart: 16, paddingEnd: 8 },
  name: { flex: 1, height: 40, justifyContent: "center" },
});
