/*
 * Shows one task with a check or an empty ring, and a button for its description once it's done.
 * Name and state are read out as one phrase, since the icon alone says nothing to a screen reader.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import type { BonusJourneySubStep } from "../BonusJourney";

interface Props {
  readonly subStep: BonusJourneySubStep;
  /** No task of the step is done yet. */
  readonly isFaint: boolean;
}

/** A task within a step. Its description can be opened once the task is done. */
export function SubStepRow({ subStep: { subject, body, isPassed }, isFaint }: Props) {
  // Renamed so that it can go straight into the style of the ring.
  const { iconSecondary: borderColor } = useAppTheme();
  const state = translate(`BONUS_JOURNEY.STATUS.TASK.${isPassed ? "DONE" : "OPEN"}`);
  // The info button stays outside the `accessible` view: that view is a single element to a screen
  // reader, and a button inside it couldn't be reached. A done task without a description gets no
  // button.
  return (
    <View style={styles.row}>
      <View accessible aria-label={`${subject}, ${state}`} style={styles.task}>
        <View style={styles.mark}>
          {isPassed ? (
            <AppIcon name="check" size={20} color="positiveIcon" />
          ) : (
            <View style={[styles.ring, { borderColor }]} />
          )}
        </View>
        <AppText color={isFaint ? "textSecondary" : "textPrimary"} style={styles.text}>
          {subject}
        </AppText>
      </View>
      {isPassed && body !== "" && <InfoMark about={subject} text={body} />}
    </View>
  );
}

/**
 * The mark is 20 wide in both states, with the ring of 14 centred in it, so the text doesn't shift
 * when a task gets done.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 36 },
  task: { flex: 1, flexDirection: "row", gap: 8, paddingVertical: 8 },
  mark: { width: 20, height: 20, alignItems: "center", justifyContent: "center" },
  ring: { width: 14, height: 14, borderWidth: 1, borderRadius: 7 },
  text: { flex: 1 },
});
