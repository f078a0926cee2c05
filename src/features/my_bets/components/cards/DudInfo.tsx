import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { DudOdds } from "./DudOdds";
import type { DudAmount } from "./listDudAmounts";

interface Props {
  readonly amounts: readonly DudAmount[];
  /** The total price. */
  readonly odds?: Decimal;
  /** On the bet's own page: larger, with the most important amount highlighted. */
  readonly isLarge?: boolean;
}

/** The costs and win of a placed bet. */
export const DudInfo = ({ amounts, odds, isLarge = false }: Props) => (
  <>
    {odds?.isZero() === false && (
      <View style={styles.line}>
        <AppText size={isLarge ? "body" : "small"} color="textSecondary">
          {translate("COUPON.DUD_CARD.TOTAL_ODDS")}
        </AppText>
        <View style={styles.amount}>
          <DudOdds odds={odds} />
        </View>
      </View>
    )}
    {amounts.map((line) => (
      <AmountLine
        key={line.label}
        line={line}
        isLarge={isLarge}
        isTotal={isLarge && line === amounts.findLast(({ isAside }) => !isAside)}
      />
    ))}
  </>
);

interface LineProps {
  readonly line: DudAmount;
  readonly isLarge: boolean;
  readonly isTotal: boolean;
}

function AmountLine({ line, isLarge, isTotal }: LineProps) {
  const { amount, explain, isWon, testIdOf } = line;
  const text = amount ? formatMoney(amount) : "-";
  const label = translate(line.label);
  const size = isLarge ? "body" : "small";
  return (
    <View style={styles.line}>
      <AppText
        size={size}
        weight={isTotal ? 600 : 400}
        color={isWon ? "successText" : "textSecondary"}
        style={styles.label}
      >
        {label}
      </AppText>
      {explain && (
        <CustomTapArea
          label={translate("FIELDS.MORE_INFORMATION", { field: label })}
          // The tap area grows by only 2 at the top and bottom, since the rows above and below may have
          // such a button, too.
          hitSlop={{ top: 2, bottom: 2, left: 12, right: 12 }}
          onTap={explain}
        >
          <AppIcon name="info" size={20} color="iconSecondary" />
        </CustomTapArea>
      )}
      <AppText
        size={isTotal ? "headline" : size}
        weight={600}
        color={isWon ? "successText" : "textPrimary"}
        numberOfLines={1}
        testID={testIdOf?.(text)}
        style={styles.amount}
      >
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  label: { flexShrink: 1 },
  // The label wraps; an amount is never cut.
  amount: { flexShrink: 0, marginStart: "auto" },
});
