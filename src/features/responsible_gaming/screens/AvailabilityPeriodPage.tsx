/*
 * Shows the week's opening hours, collects the player's edits and saves them with the password.
 * What is in force comes from BettingBlockController, while the days edited here are kept apart in
 * the page's state. Each render compares the two and lays the real changes over the hours in
 * force, and the rows show the result. Saving checks the changes, starts loading the latest hours,
 * asks for confirmation and the password, and only then merges the changes into what the
 * controller holds by that time.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { calendarNames } from "@/core/formats/calendarNames";
import { currentLocale } from "@/core/localization/currentLocale";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { BettingBlockController } from "../schedule/BettingBlockController";
import { AvailabilityDayRow } from "../schedule/components/AvailabilityDayRow";
import { useTimeFieldWidth } from "../schedule/components/TimeField";
import {
  canShowAll,
  findChanged,
  findDay,
  isComplete,
  newDaySchedule,
  putSchedule,
  type SelfExclusionSchedule,
} from "../schedule/SelfExclusionSchedule";

const textOf = (key: string) => translate(`SETTINGS.AVAILABILITY_PERIOD.${key}`);

/** Lets players choose the hours of the week at which they can play. */
export function AvailabilityPeriodPage() {
  const controller = useController(BettingBlockController);
  const isSaving = useController(BettingBlockController, (it) => it.isSaving);
  const status = useNotifier(controller.schedules, (it) => it.status);
  const inForce = useNotifier(controller.schedules, (it) => it.value);
  const [edited, setEdited] = useState<readonly SelfExclusionSchedule[]>([]);
  const [showsErrors, setShowsErrors] = useState(false);
  // The result of `watch` is handed to React as the effect's clean-up.
  useEffect(() => controller.schedules.watch(), [controller]);

  // A day that was set to another time and back again drops out here. Setting the state below
  // during the render makes React render again at once, and that ends there, since the shortened
  // list holds nothing but changes.
  const changed = findChanged(inForce ?? [], edited);
  // What is in force is no change any more: another phone may replace it later.
  if (inForce && changed.length < edited.length) setEdited(changed);
  // A changed day takes the place of its former entry, and a day without one is added at the end.
  // `inForce` itself isn't altered.
  const schedules = changed.reduce(putSchedule, inForce ?? []);
  const save = () => {
    // Never switched off again: an error goes away once its time is chosen, and a day changed
    // later shows its missing time at once.
    setShowsErrors(true);
    // Only changed days need both times. Untouched ones may lack one and are sent back that way.
    if (!changed.every(isComplete)) return;
    // Not awaited: the answer can arrive while the player confirms and types the password.
    controller.schedules.loadBehindForm();
    askToSave(async () => {
      const password = await openPage("ConfirmPasswordPage");
      // Read from the controller, as `inForce` and `schedules` are still those of the render in
      // which the button was tapped. If the controller has no value, the page's own list is used.
      const latest = controller.schedules.value ?? schedules;
      // Without a password nothing is sent, and the edits stay on the page. Otherwise the changes
      // go over the latest hours: if another phone has changed Monday and this one Wednesday, both
      // are kept.
      if (password) controller.saveSchedules(changed.reduce(putSchedule, latest), password);
    });
  };
  return (
    <ProtectionPage
      title={textOf("TITLE")}
      text={textOf("DESCRIPTION")}
      actions={
        inForce && (
          <PageFooter caption={textOf("PASSWORD")}>
            <CustomButton
              style="secondary"
              text={textOf("BUTTON.TITLE")}
              isEnabled={changed.length > 0}
              isLoading={isSaving}
              onTap={save}
            />
          </PageFooter>
        )
      }
    >
      <PageContent
        status={status}
        isEmpty={!inForce}
        skeleton={<WeekSkeleton />}
        empty={{ drawing: "plug", title: textOf("LOAD_ERROR") }}
        errorTitle={textOf("LOAD_ERROR")}
        onRetry={controller.schedules.load}
      >
        <ColumnNames />
        <View style={styles.days}>
          {weekdayNames().map((name, index) => (
            <AvailabilityDayRow
              key={name}
              dayName={name}
              schedule={findDay(schedules, index + 1) ?? newDaySchedule(index + 1)}
              showsErrors={showsErrors && findDay(changed, index + 1) !== undefined}
              onChanged={(next) => setEdited((before) => putSchedule(before, next))}
            />
          ))}
        </View>
        {inForce && !canShowAll(inForce) && (
          <AppText size="small" color="textSecondary" style={styles.note}>
            {textOf("OTHERS")}
          </AppText>
        )}
      </PageContent>
    </ProtectionPage>
  );
}

/**
 * "No" has no handler, so nothing is sent and the edits remain.
 */
function askToSave(onConfirmed: () => void) {
  const ask = (key: string) => textOf(`CONFIRM_MODAL.${key}`);
  showAlert(ask("TITLE"), {
    subtitle: ask("DESCRIPTION"),
    primaryAction: { label: ask("YES"), style: "ok", onPressed: onConfirmed },
    lastAction: { label: ask("NO"), style: "ok" },
  });
}

/** From Monday on. Capitalised, since each starts a line; some languages write them in lower case. */
const weekdayNames = () =>
  [1, 2, 3, 4, 5, 6, 0].map((day) => {
    // `weekDays` starts with Sunday, which is why 0 comes last. A name's index here plus 1 is the
    // backend's day: Sunday has index 6 and is day 7.
    const name = calendarNames().weekDays[day] ?? "";
    // The locale matters for the first letter: in Turkish, "i" becomes "İ".
    return (
      name.charAt(0).toLocaleUpperCase(currentLocale()) +
      name.slice(1).toLocaleLowerCase(currentLocale())
    );
  });

/**
 * Hidden from screen readers, because the label of each field already says whether it's the start
 * or the end.
 */
function ColumnNames() {
  const width = useTimeFieldWidth();
  return (
    <View aria-hidden style={styles.columns}>
      {(["START", "END"] as const).map((which) => (
        <AppText
          key={which}
          size="small"
          color="inputLabel"
          numberOfLines={1}
          style={[styles.column, { width }]}
        >
          {textOf(`TIME_PICKER.${which}.TITLE`)}
        </AppText>
      ))}
    </View>
  );
}

/**
 * One block for each weekday, as high as a time field.
 */
const WeekSkeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(7, () => (
      <SkeletonBlock height={40} radius={5} />
    ))}
  </SkeletonPage>
);

/**
 * The gap and the end padding of `columns` equal those of the row in AvailabilityDayRow. If only
 * one of them changes, the headings no longer stand above their fields.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: "row", justifyContent: "flex-end", gap: 8, paddingEnd: 8 },
  column: { paddingHorizontal: 8, marginBottom: 4 },
  days: { gap: 8 },
  note: { padding: 16 },
  skeleton: { paddingTop: 20, paddingHorizontal: 8 },
});
