/*
 * Fills the shared stake form with an introduction above it, and with estimated rewards and a link
 * to the FAQ page below. The form reports what is typed to `StakingController`, whose `estimates`
 * are read back here, so the two don't pass amounts to each other directly. The percentages take
 * another path: they come from the yearly rate in the stake balance, split by `splitRate`.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { splitRate } from "../estimateStakeRewards";
import { StakingController } from "../StakingController";
import { AnimatedAmountRow } from "./AnimatedAmountRow";
import { StakeForm } from "./StakeForm";

/** The tab to stake tokens, with the estimated rewards. */
export function StakeTab() {
  // The balance may not have loaded yet, and `splitRate` needs a text, hence the fallback.
  const rate = useController(StakingController, (it) => it.stakeBalance.value?.rate ?? "");
  // These are tokens, not percentages. The yearly figure is also the amount of the animated row
  // around the three lines.
  const { yearly, monthly, daily } = useController(StakingController, (it) => it.estimates);
  // Divides without compounding: 12 percent a year makes 1 a month and 12 / 365, about 0.0329, a
  // day.
  const rates = splitRate(rate);
  return (
    <StakeForm
      order="stake"
      intro={
        <AppText color="textSecondary" style={styles.intro}>
          {translate("STAKE_AND_EARN.STAKE_TAB.INFO")}
        </AppText>
      }
    >
      <AnimatedAmountRow label={translate("STAKE_AND_EARN.ESTIMATES")} amount={yearly}>
        <View style={styles.rows}>
          <StakeInfoRow
            label={translate("STAKE_AND_EARN.YEARLY")}
            note={`≈${formatExactly(rates.yearly, 0)}%`}
            value={formatEstimate(yearly)}
          />
          <StakeInfoRow
            label={translate("STAKE_AND_EARN.MONTHLY")}
            note={`≈${formatRate(rates.monthly)}%`}
            value={formatEstimate(monthly)}
          />
          <StakeInfoRow
            label={translate("STAKE_AND_EARN.DAILY")}
            note={`≈${formatRate(rates.daily)}%`}
            value={formatEstimate(daily)}
          />
        </View>
      </AnimatedAmountRow>
      <LinkRow
        title={translate("STAKE_AND_EARN.FAQ")}
        icon="help"
        onTap={() => openPage("StakeFaqPage")}
      />
    </StakeForm>
  );
}

/**
 * Daily rates are small: 10 percent a year is about 0.0274 a day, which two decimals would turn
 * into 0.03.
 */
const formatRate = (percent: Decimal) => formatAmount(percent, { truncate: false, decimals: 5 });

/** Rounded, as the rate beside it. */
const formatEstimate = (tokens: Decimal) =>
  formatAmount(tokens, {
    truncate: false,
    decimals: Math.max(4, shownDecimals(tokens, tokenCurrency)),
  });

interface RateProps {
  readonly label: string;
  /** Muted text after the label. */
  readonly note: string;
  readonly value: string;
}

/** The estimated rewards for one period, with their rate. */
function StakeInfoRow({ label, note, value }: RateProps) {
  // Wraps the figures only, as the label is plain wording.
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>
        {label} <AppText color="textSecondary">{leftToRight(note)}</AppText>
      </AppText>
      <AppText weight={600}>{leftToRight(value)}</AppText>
    </View>
  );
}

/**
 * `label` takes the spare width, which pushes the value to the end of the row.
 */
const styles = StyleSheet.create({
  intro: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  rows: { paddingHorizontal: 16, paddingVertical: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  label: { flex: 1 },
});
