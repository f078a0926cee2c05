/*
 * Draws the accumulator bonus rules as a table with a fixed header and one row for each rule. The
 * list of rules and the state of their loading are read separately from the same controller: the
 * state goes to SectionContent with a skeleton, an error text and a retry, and the list fills the
 * rows. Header and rows share their styles, which is what keeps the columns in line.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BonusesController } from "@/features/rewards/BonusesController";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { minStakeOf } from "../../money/bonusRules";
import { formatPercent } from "../../money/formatPercent";

/**
 * Takes the last part of a key, so the header titles and the error text all come from the same
 * translation group.
 */
const textOf = (name: string) => translate(`COUPON.ACCUMULATOR_BONUS_INFO.${name}`);

/** The bonus for each number of selections, with its conditions. */
export function BonusRulesTable() {
  const bonuses = useController(BonusesController);
  // The list itself, which also decides whether the section counts as empty.
  const rules = useController(BonusesController, ({ sportBonusRules }) => sportBonusRules);
  // In this selector `rules` is the controller's loading state, not the list above, so an empty
  // list can be told apart from one that hasn't arrived.
  const status = useController(BonusesController, ({ rules }) => rules.status);
  const { surface: backgroundColor } = useAppTheme();
  // The header stands outside SectionContent, so it's drawn whatever the status is.
  return (
    <>
      <View style={[styles.row, styles.header, { backgroundColor }]}>
        {[textOf("AMOUNT"), textOf("MIN_COEF"), textOf("MIN_STAKE")].map((title) => (
          <AppText
            key={title}
            size="caption"
            weight={500}
            maxFontSizeMultiplier={1.2}
            style={styles.cell}
          >
            {title}
          </AppText>
        ))}
        <View style={styles.bonus}>
          <AppText size="caption" weight={500} maxFontSizeMultiplier={1.2}>
            %
          </AppText>
        </View>
      </View>
      <SectionContent
        status={status}
        isEmpty={rules.length === 0}
        skeleton={<RulesSkeleton />}
        errorText={textOf("ERROR")}
        onRetry={bonuses.loadSportBonusRules}
      >
        {rules.map((rule, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rules have no names, and come all at once.
          <RuleRow key={index} rule={rule} />
        ))}
      </SectionContent>
    </>
  );
}

function RuleRow({ rule }: { readonly rule: SportBonusRule }) {
  const odds = useOddsFormatter();
  // Equal limits are shown as one number: 3 and 3 give "3", while 3 and 5 give "3 - 5".
  const { minimumSelections: min, maximumSelections: max } = rule;
  return (
    <>
      <View style={styles.row}>
        <Cell>{min === max ? min : `${min} - ${max}`}</Cell>
        <Cell>{odds.format(rule.minOdds.toNumber())}</Cell>
        <Cell>{formatMoney(minStakeOf(rule))}</Cell>
        <View style={styles.bonus}>
          <AppText weight={500} color="accentText" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {formatPercent(rule.amountPercent)}
          </AppText>
        </View>
      </View>
      <HairlineDivider />
    </>
  );
}

/**
 * Takes an equal share of the width, as the header titles do with the same style. A different flex
 * here would shift the values away from their titles.
 */
const Cell = ({ children }: { readonly children: ReactNode }) => (
  <AppText maxFontSizeMultiplier={1.2} style={styles.cell}>
    {children}
  </AppText>
);

/**
 * Bars of 20 with gaps of 24 repeat every 44, the minimum height of a row, so the placeholders are
 * spaced like the rules that replace them.
 */
const RulesSkeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(5, () => (
      <SkeletonBlock height={20} radius={4} />
    ))}
  </SkeletonPage>
);

/**
 * `header` is applied after `row` and lowers its minimum height from 44 to 32. `bonus` has a fixed
 * width because its column holds just a short percentage, which leaves the rest to the three
 * cells.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44, paddingHorizontal: 16 },
  header: { minHeight: 32, paddingVertical: 4 },
  cell: { flex: 1 },
  bonus: { width: 52, alignItems: "flex-end" },
  skeleton: { gap: 24, paddingHorizontal: 16, paddingVertical: 12 },
});
