/*
 * Shows the player's bonus journeys with a numbered tab for each and the chosen one below.
 * `Journeys` reads the list and its status from `BonusJourneyController` and keeps only the chosen
 * place itself. `PageContent` gets the status, the skeleton, the empty state and the retry. From
 * the chosen journey, the view draws a card for each step.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { BonusJourneySkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { AppText } from "@/ui_kit/text/AppText";
import type { BonusJourney } from "../BonusJourney";
import { BonusJourneyController } from "../BonusJourneyController";
import { BonusJourneyStepCard } from "../components/BonusJourneyStepCard";

/** Steps that bring bonuses: each journey has a tab. */
export const BonusJourneyPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("BONUS_JOURNEY.TITLE_UA")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <Journeys />
    </PlayersOnly>
  </View>
);

/**
 * A component of its own inside `PlayersOnly`, so that the journeys are watched only while it's
 * mounted.
 */
function Journeys() {
  const { journeys } = useController(BonusJourneyController);
  const status = useController(BonusJourneyController, (it) => it.journeys.status);
  const list = useController(BonusJourneyController, (it) => it.journeys.value);
  // A place in the list, not an id: if a reload changes the order, the same tab shows another
  // journey.
  const [chosen, setChosen] = useState(0);
  // Whatever `watch` returns becomes the cleanup of the effect, so the arrow must go on returning
  // it.
  useEffect(() => journeys.watch(), [journeys]);
  // A reload may have brought fewer journeys.
  const index = Math.min(chosen, list.length - 1);
  // With 2 journeys left and place 2 chosen, the index is 1, the last tab. An empty list gives -1
  // and so no journey, which is what `isEmpty` checks. `chosen` itself isn't changed, so the old
  // tab is selected again if the list grows back.
  const journey = list[index];
  // The key on the view is the index, so another tab mounts a new scroll view that starts at the
  // top instead of keeping the old position.
  return (
    <PageContent
      status={status}
      isEmpty={!journey}
      skeleton={<BonusJourneySkeleton />}
      empty={{
        drawing: "gift",
        title: translate("BONUS_JOURNEY.EMPTY_PAGE.TITLE_UA"),
        text: translate("BONUS_JOURNEY.EMPTY_PAGE.SUB_TITLE_UA"),
      }}
      onRetry={journeys.load}
    >
      <View>
        <TextTabs
          tabs={list.map((_, place) => ({
            key: place,
            label: `${translate("BONUS_JOURNEY.TAB_BAR.BUTTON_UA")} ${place + 1}`,
          }))}
          selectedIndex={index}
          onSelected={setChosen}
        />
        <HairlineDivider />
      </View>
      {journey && <BonusJourneyView key={index} journey={journey} />}
    </PageContent>
  );
}

/** One journey: what it's about, and its steps from top to bottom. */
const BonusJourneyView = ({ journey }: { readonly journey: BonusJourney }) => (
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

/**
 * `page` fills the screen's height, while `content` pads the inside of the scroll view, so its
 * bottom space scrolls along with the steps.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32 },
  head: { gap: 4, paddingBottom: 20 },
});
