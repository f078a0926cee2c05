/*
 * Draws a multiple of the day from its card, top to bottom: name and bonus, outcomes by sport,
 * total odds and sums, then the stake and the button. The card is the one source for all of these
 * parts. A typed stake isn't kept here but goes to PredefinedMultiplesController under the card's
 * id, and comes back as a new card.
 */
import { memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import { groupBy } from "@/core/sport/groupBy";
import { useController } from "@/core/state/useController";
import { textStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { DudCard } from "../../cards/DudCard";
import { formatTotalOdds } from "../../cards/totalOdds";
import { formatPercent } from "../../money/formatPercent";
import { PredefinedMultiplesController } from "../../multiples/PredefinedMultiplesController";
import { MoneyBlock } from "../money/MoneyBlock";
import { EventDataItemWidget } from "../sheet/EventDataItemWidget";
import { SelectionsProblem } from "../stake/SelectionsProblem";
import { StakeField } from "../stake/StakeField";
import { describeStake } from "../stake/stakeErrors";
import { PlaceMultipleButton } from "./PlaceMultipleButton";

/** One multiple of the day: its outcomes, their total price, and the button that places it. */
export const PredefinedDudItemWidget = memo(function PredefinedDudItemWidget(props: {
  readonly card: DudCard;
}) {
  const { card } = props;
  // `predefinedMultiple` is optional on a card, so the name and the bonus below are read with
  // `?.`.
  const { id, selections, predefinedMultiple } = card;
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  // Selections without a sport are grouped under -1: two of sport 1 and one without a sport give
  // two sections. Dividers go between the outcomes of a section, not above its first, and event
  // ids are the keys, so they must differ within it. Total odds that format to an empty text are
  // shown as a dash.
  return (
    <View testID={`PredefinedDudItemWidget_${id}`} style={styles.item}>
      <View style={styles.head}>
        <AppIcon name="flame" size={20} color="accentIcon" />
        <AppText size="title" weight={600} role="heading" numberOfLines={2} style={styles.name}>
          {predefinedMultiple?.name}
        </AppText>
        {predefinedMultiple?.bonusPercent.gt(0) && (
          <BonusChip text={formatPercent(predefinedMultiple.bonusPercent)} />
        )}
      </View>
      {[...groupBy(selections, ({ sportId = -1 }) => sportId)].map(([sportId, group]) => (
        <View key={sportId}>
          <SectionHeader title={translate(sportInfoFor(sportId).name)} />
          {group.map((selection, index) => (
            <View key={selection.eventId}>
              {index > 0 && <HairlineDivider />}
              <EventDataItemWidget selection={selection} showsConflict />
            </View>
          ))}
        </View>
      ))}
      <HairlineDivider />
      <View>
        <AttributeRow
          label={translate("TOP.MULTIPLE_OF_THE_DAY_TOTAL_ODDS")}
          value={leftToRight(formatTotalOdds(card, odds) || "-")}
          textStyle={textStyle("body", 600)}
          style={styles.odds}
        />
        <MoneyBlock card={card} />
      </View>
      <View style={styles.form}>
        <MultipleStake card={card} />
        <SelectionsProblem card={card} />
        <PlaceMultipleButton card={card} />
      </View>
    </View>
  );
});

/**
 * Drawn just for a bonus above zero. The percentage comes in already formatted and goes through
 * `leftToRight` on its own, apart from the translated words, which may run from right to left.
 */
function BonusChip({ text }: { readonly text: string }) {
  const { positiveTintFill: backgroundColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <AppIcon name="gift" size={12} color="positiveIcon" />
      <AppText size="micro" weight={600} color="successText">
        {`${translate("TOP.MULTIPLE_OF_THE_DAY_TOTAL_BONUS")} ${leftToRight(text)}`}
      </AppText>
    </View>
  );
}

/**
 * The stake of one multiple. Several can be on the page, so each text is sent along with the id of
 * its card.
 */
function MultipleStake({ card }: { readonly card: DudCard }) {
  const multiples = useController(PredefinedMultiplesController);
  const { id, predefinedMultiple } = card;
  // Depends on the id and not on the card, so the function stays the same when a price or stake
  // change brings a new card object.
  const enter = useCallback(
    (text: string) => multiples.setMultipleStake(id, text),
    [multiples, id],
  );
  // `onChanged` comes after the spread, so nothing from describeStake can replace it. A multiple
  // without a name still gets a label, with the name left blank.
  return (
    <StakeField
      label={translate("COUPON.STAKE_FIELD", { name: predefinedMultiple?.name ?? "" })}
      {...describeStake(card)}
      onChanged={enter}
    />
  );
}

/**
 * `name` takes the free width, which pushes the chip to the end of the head and lets a long name
 * wrap instead of squeezing the chip out.
 */
const styles = StyleSheet.create({
  item: { paddingBottom: 16 },
  head: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  name: { flex: 1 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 5,
  },
  odds: { paddingHorizontal: 16, paddingTop: 8 },
  form: { gap: 8, padding: 8 },
});
