/*
 * Lists the loyalty benefits under a bar with their number and a filter. The controller holds the
 * state: its filter and level choose the cards on each render, and chooseCardFilter writes the
 * player's choice back to it. Two kinds of emptiness are kept apart: without any benefits
 * PageContent is told that it's empty, while a filter that matches nothing leaves the bar in
 * place, so the player can change it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AppText } from "@/ui_kit/text/AppText";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import { chooseCardFilter } from "../chooseCardFilter";
import { filteredLoyaltyCards } from "../filteredLoyaltyCards";
import { LoyaltyBenefitCard } from "./LoyaltyBenefitCard";

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_V2.${name}`, values);

/** The benefits of all levels, with a filter for those that the player has. */
export function LoyaltyV2MyCardsTab() {
  // Its siteBenefits.load is handed to onRetry without its object, so it has to work without this.
  const loyalty = useController(LoyaltyBenefitsController);
  const status = useController(LoyaltyBenefitsController, (it) => it.siteBenefits.status);
  const benefits = useController(LoyaltyBenefitsController, (it) => it.benefits);
  const cardFilter = useController(LoyaltyBenefitsController, (it) => it.cardFilter);
  const levelId = useController(LoyaltyBenefitsController, (it) => it.levelId);
  // These must be the very objects from benefits, not copies: indexOf below compares by identity
  // and would give each copy the key -1. If a benefit is listed at places 1 and 2, its cards keep
  // the keys 1 and 2 even when the filter removes place 0.
  const cards = filteredLoyaltyCards({ benefits, cardFilter, levelId });
  return (
    <PageContent
      status={status}
      isEmpty={benefits.length === 0}
      skeleton={<FilteredListSkeleton count={3} />}
      empty={{ drawing: "gift", title: textOf("LOYALTY.NO_CARDS_AVAILABLE") }}
      errorTitle={textOf("CARDS_ERROR")}
      onRetry={loyalty.siteBenefits.load}
    >
      <FilterBar
        moreCount={cardFilter === "all" ? 0 : 1}
        onMore={() => chooseCardFilter(loyalty)}
        testID={`LoyaltyV2MyCardsTab_AppIcons.${cardFilter === "all" ? "filter" : "filter_check"}`}
      >
        <AppText
          color="textSecondary"
          style={styles.count}
          testID="LoyaltyV2MyCardsTab_CARDS_LENGTH"
        >
          {textOf("CARDS_LENGTH", { length: String(cards.length) })}
        </AppText>
      </FilterBar>
      {cards.map((benefit) => (
        // The index is the key: a benefit of several groups is listed several times, with the same id.
        <LoyaltyBenefitCard key={benefits.indexOf(benefit)} benefit={benefit} />
      ))}
      {cards.length === 0 && (
        <View style={styles.none}>
          <AppText color="textSecondary">{textOf("LOYALTY.NO_CARDS_AVAILABLE")}</AppText>
        </View>
      )}
    </PageContent>
  );
}

const styles = StyleSheet.create({
  count: { paddingHorizontal: 16 },
  none: { alignItems: "center", padding: 48 },
});
