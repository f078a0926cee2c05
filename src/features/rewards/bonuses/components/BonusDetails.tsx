/*
 * Lays out everything known about a bonus: name, amount, status and progress on top, then its
 * terms, then its dates and number. Values that don't apply are shown as a dash in the terms,
 * while rows and sections that would have nothing to say are left out. `useWagering` is read once
 * and feeds both the status and the progress bar.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { bonusValues } from "@/core/brand/bonusValues";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { formatMoney } from "@/core/formats/formatMoney";
import { cleanText, translate } from "@/core/localization/translate";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { Bonus } from "../Bonus";
import { canConvertToMoney, cashOutValue } from "../cashOutValue";
import { BonusStatus } from "./BonusStatus";
import { CasinoWageringBar } from "./CasinoWageringBar";
import { formatBonusDays } from "./formatBonusDays";
import { useWagering } from "./useWagering";

interface Props {
  readonly bonus: Bonus;
  /** The last row. */
  readonly children?: ReactNode;
}

/**
 * Stands for a missing value in the rows below.
 */
const none = "-";
const textOf = (name: string) => translate(`BONUSES.BONUS_PAGE.${name}`);
/**
 * A factor of 12 gives "x12"; anything below 1, such as 0, means no requirement and gives a dash.
 */
const formatFactor = (factor: number) => (factor < 1 ? none : `x${factor}`);

function formatDeposits({ minAmount, maxAmount }: Bonus): string {
  // Both bounds at 0 mean that no deposit is asked for, so there's a single dash and no currency.
  if (minAmount.isZero() && maxAmount.isZero()) return none;
  // The brand decides how the bounds are written; both always use the same format.
  const format = bonusValues.formatsDepositBounds ? formatAmount : formatExactly;
  // A maximum of 0 means that there's none.
  const bounds = `${format(minAmount)} / ${maxAmount.isZero() ? none : format(maxAmount)}`;
  // A minimum of 10 without a maximum reads "10 / -" before the currency is added. That's a pair
  // and not a plain number, hence `numericOnly: false`.
  return appendCurrencySymbol(bounds, { numericOnly: false });
}

/** The details of a bonus, with the player's progress at the top. */
export function BonusDetails({ bonus, children }: Props) {
  const wagering = useWagering(bonus);
  // Cleaned before the comparison below, so that a description with nothing left after cleaning
  // takes up no line.
  const description = cleanText(bonus.description);
  return (
    <ScrollView>
      <View style={styles.head}>
        <AppText size="title" weight={600} role="heading">
          {cleanText(bonus.name)}
        </AppText>
        <View style={styles.line}>
          <AppText size="display" weight={700}>
            {formatMoney(bonus.amount)}
          </AppText>
          <View style={styles.status}>
            <BonusStatus bonus={bonus} details={wagering} />
          </View>
        </View>
        {wagering && <CasinoWageringBar details={wagering} />}
        {description !== "" && <AppText>{description}</AppText>}
      </View>
      <SectionHeader title={textOf("DETAILS")} />
      <View style={styles.facts}>
        <AttributeRow
          label={textOf("WAGERING_REQUIREMENT")}
          info={bonus.wageringFactor < 1 ? undefined : textOf("WAGERING_INFO")}
          value={formatFactor(bonus.wageringFactor)}
        />
        <AttributeRow
          label={textOf("DEPOSIT_WAGERING_FACTOR")}
          value={formatFactor(bonus.depositWageringFactor)}
        />
        <AttributeRow
          label={textOf("TIME_TO_WAGER")}
          value={formatBonusDays(bonus.expirationDays)}
        />
        <AttributeRow label={textOf("MIN_MAX_DEPOSIT")} value={formatDeposits(bonus)} />
        <FreeDudPercentageRow bonus={bonus} />
      </View>
      <DatesAndNumber bonus={bonus} />
      {children}
    </ScrollView>
  );
}

function DatesAndNumber({ bonus: { id, clientExpiration } }: Pick<Props, "bonus">) {
  const leftToRight = useLeftToRight();
  // Leaves out the heading too if there's neither a number nor a date. An id of 0 counts as no
  // number, so a bonus with id 0 and an expiry gets the date row alone.
  if (id === 0 && clientExpiration === undefined) return null;
  return (
    <>
      <SectionHeader title={textOf("BONUS_DATES")} />
      <View style={styles.facts}>
        {clientExpiration !== undefined && (
          <AttributeRow
            label={textOf("CLIENT_BONUS_EXPIRATION_DATE")}
            value={leftToRight(formatEpochSeconds(clientExpiration))}
          />
        )}
        {id !== 0 && (
          <AttributeRow
            label={textOf("BONUS_ID")}
            value={String(id)}
            copied={textOf("BONUS_ID_IN_BUFFER")}
          />
        )}
      </View>
    </>
  );
}

/** The price for which a free bet can be sold; nothing if the partner doesn't buy it back. */
function FreeDudPercentageRow({ bonus }: Pick<Props, "bonus">) {
  // Has to come before `cashOutValue`, which divides by the percentage: this check rules out 0,
  // for which the division would give no usable price. It also hides the row once the bonus is
  // long over or if the site doesn't offer the sale.
  if (!canConvertToMoney(bonus)) return null;
  const percentage = formatExactly(bonus.freeDudPercentage, 0);
  return (
    <AttributeRow
      label={translate("BONUSES.BONUS_CARD.FREE_DUD_PERCENTAGE.TITLE", { percentage })}
      value={formatMoney(cashOutValue(bonus))}
    />
  );
}

/**
 * Head and facts share a side padding of 16, which keeps their texts in one line.
 */
const styles = StyleSheet.create({
  head: { gap: 8, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  status: { flexShrink: 1 },
  facts: { paddingHorizontal: 16, paddingVertical: 8 },
});
