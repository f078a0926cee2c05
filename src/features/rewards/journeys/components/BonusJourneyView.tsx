/*
 * Lays out a journey as a scrollable column: subject and body first, then a card for each step.
 * The last step is told so, which ends the line that joins the marks. A journey without steps
 * shows a short text instead. Steps are keyed by their `id`, which therefore has to be unique
 * within a journey.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import type { BonusJourney } from "../BonusJourney";
import { BonusJourneyStepCard } from "./BonusJourneyStepCard";

/** One journey: what it's about, and its steps from top to bottom. */
export const BonusJourneyView = ({ journey }: { readonly journey: BonusJourney }) => (
  <ScrollView contentContainerStyle={styles.content}>
    <View style={styles.head}>
      <AppText size="title" weight={600} role="heading">
        {journey.subject}
      </AppText>
      <AppText size="small" color="textSecondary">
        {journey.body}
      </AppText>
    </View>
    {journey.steps.map((step, index) => (
      <BonusJourneyStepCard key={step.id} step={step} isLast={index === journey.steps.length - 1} />
    ))}
    {journey.steps.length === 0 && (
      <AppText color="textSecondary">{translate("BONUS_JOURNEY.NO_STEPS")}</AppText>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32 },
  head: { gap: 4, paddingBottom: 20 },
});
