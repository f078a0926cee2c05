/*
 * Shows the sums of one bet, such as its possible win. The card and the current money terms go
 * through computeMoneyRows, and each resulting row becomes either a link to the page with the
 * bonus rules or a line with a label and a value. Labels and values are turned into strings before
 * they reach the memoised lines, so a line whose text stays the same isn't drawn again.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { textStyle } from "@/core/theme/typography";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { computeMoneyRows, type MoneyRow } from "../../money/computeMoneyRows";
import { formatPercent } from "../../money/formatPercent";

interface Props {
  readonly card: DudCard;
}

/**
 * Takes the place of an amount that can't be told until the race is over.
 */
const knownAfterRace =
  "SPORT.GAME.RACING.FORECAST.BETSLIP.TOTAL_POTENTIONAL_RETURN.NOT_APPLICABLE.TITLE";

/**
 * The memo compares the card by reference, so a changed bet has to arrive as a new object. Row
 * labels serve as keys and must differ within one bet.
 */
export const MoneyBlock = memo(function MoneyBlock({ card }: Props) {
  const { money } = useController(BetslipController);
  // Read through the notifier, so new terms redraw the sums even when the card is the same.
  const terms = useNotifier(money, ({ terms }) => terms);
  // One selection that isn't loaded is enough to put every line of the bet in its loading state.
  const isLoading = card.selections.some((selection) => !selection.isLoaded);
  return (
    <View style={styles.block}>
      {computeMoneyRows(card, terms).map((row) =>
        row.leadsToBonusRules ? (
          <BonusRulesLink key={row.label} text={translate(row.label)} />
        ) : (
          <MoneyLine
            key={row.label}
            label={translate(row.label, row.percent && { percent: formatPercent(row.percent) })}
            value={formatValue(row)}
            isTotal={row.isTotal && !row.isKnownAfterRace}
            isLoading={isLoading}
          />
        ),
      )}
    </View>
  );
});

/**
 * The race text comes first, even if the row has an amount as well; a row with neither shows a
 * dash. Such a race text also doesn't get the larger type of a total, which is meant for numbers.
 */
function formatValue({ amount, isKnownAfterRace }: MoneyRow): string {
  if (isKnownAfterRace) return translate(knownAfterRace);
  return amount ? formatMoney(amount) : "-";
}

interface LineProps {
  readonly label: string;
  readonly value: string;
  readonly isTotal?: boolean;
  readonly isLoading?: boolean;
}

/** Memoised: price changes affect the possible win, but not the stake. */
export const MoneyLine = memo(({ isTotal, ...row }: LineProps) => (
  <AttributeRow
    {...row}
    style={styles.row}
    textStyle={textStyle("body", 600)}
    valueStyle={[styles.value, isTotal && textStyle("headline", 700)]}
  />
));

/**
 * Its one prop is a string, so the memo holds while the sums around it change.
 */
const BonusRulesLink = memo(({ text }: { readonly text: string }) => (
  <CustomTapArea hitSlop={10} onTap={() => openPage("AccumulatorBonusPage")} style={styles.link}>
    <AppText weight={600} color="textSecondary" style={styles.linkText}>
      {text}
    </AppText>
    <AppIcon name="info" size={20} color="iconSecondary" />
  </CustomTapArea>
));

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16 },
  // Amounts that are too wide for the label's line get the next one.
  row: { flexWrap: "wrap", alignContent: "center" },
  value: { marginStart: "auto" },
  linkText: { flexShrink: 1 },
  link: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: 8,
    minHeight: 24,
  },
});
