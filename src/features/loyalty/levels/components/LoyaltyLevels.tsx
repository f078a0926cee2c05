/*
 * Puts the loyalty page together: LoyaltyLevels starts the loading and chooses between the page's
 * states, and Levels draws the content with the head, the waiting gifts and the two tabs. The
 * extended info is handed down as a prop once it's there, so the parts that take it needn't handle
 * its absence. Swipes join the tabs: forwards from the benefits leads to the levels, and back from
 * the first group leads to the benefits.
 */
import { useCallback, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { LoyaltyProgramSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { useTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import type { ExtendedLoyaltyInfo } from "../ExtendedLoyaltyInfo";
import { LevelHead } from "./LevelHead";
import { LevelsTab } from "./LevelsTab";
import { LoyaltyV2MyCardsTab } from "./LoyaltyV2MyCardsTab";
import { PendingGifts } from "./PendingGifts";

const tabs = ["MY_CARDS", "LEVELS"];
/**
 * Positions in tabs, so both lines must keep the same order.
 */
const [benefits, levels] = [0, 1];

const textOf = (name: string) => translate(`LOYALTY_V2.${name}`);

/** `place` is where the player came to the programme from. */
export function LoyaltyLevels({ place }: { readonly place: string }) {
  const { watch, groups, extendedInfo } = useController(LoyaltyBenefitsController);
  const info = useController(LoyaltyBenefitsController, (it) => it.extendedInfo.value);
  const hasGroups = useController(LoyaltyBenefitsController, (it) => it.groups.value.length > 0);
  // The page needs the info and the groups but shows one status: the info's while it's missing,
  // then that of the groups. A later reload of the info thus doesn't replace the page as long as
  // the old value is kept.
  const status = useController(LoyaltyBenefitsController, (it) =>
    it.extendedInfo.value ? it.groups.status : it.extendedInfo.status,
  );
  useEffect(() => watch(), [watch]);
  return (
    <PageContent
      status={status}
      isEmpty={!info || !hasGroups}
      skeleton={<LoyaltyProgramSkeleton />}
      empty={{ drawing: "star", title: translate("LOYALTY_V2_PAGE.EMPTY_PAGE.TITLE") }}
      errorTitle={textOf("ERROR")}
      onRetry={() => {
        // Both are loaded again, since the one status doesn't tell whether the other failed too.
        extendedInfo.load();
        groups.load();
      }}
    >
      {info && <Levels info={info} place={place} />}
    </PageContent>
  );
}

interface Props {
  readonly info: ExtendedLoyaltyInfo;
  readonly place: string;
}

/** The head scrolls away, the tabs stay. */
function Levels({ info, place }: Props) {
  const { pageBackground: backgroundColor } = useAppTheme();
  const { extendedInfo, pendingGifts } = useController(LoyaltyBenefitsController);
  // The info's own status, for the spinner of the pull gesture; the loading of the gifts doesn't
  // keep it turning.
  const status = useController(LoyaltyBenefitsController, (it) => it.extendedInfo.status);
  const [index, select] = useTabIndex("extendedLoyaltyIndex", tabs.length);
  // Only a step forward counts, as there's no tab before the benefits.
  const swipe = useTabSwipe(useCallback((step) => step > 0 && select(levels), [select]));
  const paddingBottom = useFabInset();
  // stickyHeaderIndices counts the direct children: 0 is the head with the gifts, 1 the tabs.
  // Another child before the tabs would make the wrong one stick. The tabs need a background of
  // their own, as the content scrolls beneath them.
  return (
    <ScrollView
      stickyHeaderIndices={[1]}
      contentContainerStyle={[styles.content, { paddingBottom }]}
      refreshControl={
        <PullToRefresh
          isRefreshing={status === "loading"}
          onRefresh={() => {
            extendedInfo.load();
            pendingGifts.load();
          }}
        />
      }
    >
      <View>
        <LevelHead info={info} place={place} />
        <PendingGifts place={place} />
      </View>
      <View style={{ backgroundColor }}>
        <TextTabs
          tabs={tabs.map((name) => ({ key: name, label: textOf(name) }))}
          selectedIndex={index}
          onSelected={select}
        />
        <HairlineDivider />
      </View>
      {index === levels ? (
        <LevelsTab info={info} onLeft={() => select(benefits)} />
      ) : (
        <View {...swipe} style={styles.page}>
          <LoyaltyV2MyCardsTab />
        </View>
      )}
    </ScrollView>
  );
}

/**
 * flexGrow stretches a short tab over the remaining height, so swipes in the empty space below it
 * count too.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { flexGrow: 1 },
});
