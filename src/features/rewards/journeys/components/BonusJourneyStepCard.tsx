/*
 * Draws one step of a journey: the mark on the left, and beside it the heading, the status and the
 * tasks. All of it depends on the status that `stepStatus` derives, which picks the mark, the
 * colours and the status text.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { type BonusJourneyStep, stepStatus } from "../BonusJourney";
import { StepMark } from "./StepMark";
import { SubStepRow } from "./SubStepRow";

interface Props {
  readonly step: BonusJourneyStep;
  readonly isLast: boolean;
}

/**
 * The last parts of the text keys: `inProgress` becomes `BONUS_JOURNEY.STATUS.STEP.IN_PROGRESS`.
 * Each status needs an entry here.
 */
const texts = { complete: "COMPLETE", inProgress: "IN_PROGRESS", inactive: "INACTIVE" };

/** A step of a bonus journey, with its tasks. */
export function BonusJourneyStepCard({ step, isLast }: Props) {
  const { subject, body, subSteps } = step;
  const status = stepStatus(step);
  // Inactive means that neither the step nor any of its tasks is passed, so the rows that get this
  // flag are all open ones.
  const isFaint = status === "inactive";
  // The heading falls back to the body if there is no subject. The body gets its own line only if
  // both exist, or it would appear twice.
  return (
    <View style={styles.card}>
      <StepMark status={status} isLast={isLast} />
      <View style={[styles.content, !isLast && styles.beforeNext]}>
        <View style={styles.head}>
          <AppText
            size="title"
            weight={600}
            role="heading"
            color={isFaint ? "textSecondary" : "textPrimary"}
            style={styles.title}
          >
            {subject || body}
          </AppText>
          <AppText
            size="small"
            weight={600}
            color={status === "inProgress" ? "textPrimary" : "textSecondary"}
            style={styles.status}
          >
            {translate(`BONUS_JOURNEY.STATUS.STEP.${texts[status]}`)}
          </AppText>
        </View>
        {subject !== "" && body !== "" && (
          <AppText size="small" color="textSecondary">
            {body}
          </AppText>
        )}
        <View style={styles.tasks}>
          {subSteps.map((subStep, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: tasks have nothing but their place.
            <SubStepRow key={index} subStep={subStep} isFaint={isFaint} />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The space before the next step is padding inside the content, not a gap between cards. It makes
 * the card taller, so the line under the mark stretches through it and meets the next mark.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", gap: 8 },
  content: { flex: 1 },
  beforeNext: { paddingBottom: 16 },
  head: { flexDirection: "row", gap: 8 },
  title: { flex: 1 },
  status: { lineHeight: 24 },
  tasks: { paddingTop: 4 },
});
