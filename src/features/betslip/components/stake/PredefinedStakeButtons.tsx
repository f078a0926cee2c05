import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { stakePlaces } from "@/features/settings/stakes/PredefinedStakeAmounts";
import { PredefinedStakesController } from "@/features/settings/stakes/PredefinedStakesController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { stakeInputPattern } from "@/ui_kit/fields/stakeInputFormatter";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";
import { stakeText } from "../../cards/stakeText";

interface Props {
  /** Called with the stake that replaces what was typed. */
  readonly onChosen: (text: string) => void;
  /** How many times the player pays the stake, for example once for each combination. */
  readonly timesPaid: number;
  /** The balance that it's paid from; the main balance by default. */
  readonly purse?: Decimal;
}

/** Buttons for the stakes that the player has preset, and for the whole balance. */
export function PredefinedStakeButtons({ onChosen, timesPaid, purse }: Props) {
  const { surface: backgroundColor, divider: borderColor } = useAppTheme();
  const amounts = useController(PredefinedStakesController, ({ amounts }) => amounts);
  const isCurrencyKnown = useController(PredefinedStakesController, ({ currency }) => !!currency);
  const balance = useController(BetslipController, ({ context }) => purse ?? context.balance);
  const usual = stakePlaces.flatMap((place) => {
    // The amounts may come from an account in another currency. Cut to the decimals of this account's
    // currency, they may be 0.
    const stake = stakeInputPattern().exec(amounts[place])?.[0] ?? "";
    return Number(stake) > 0 ? [{ place, label: formatExactly(stake, 0), stake }] : [];
  });
  // The button that stakes the whole balance. Left out while the balance is 0 or unknown.
  const all = balance.gt(0) && {
    place: "all",
    label: translate("PREDEFINED.BUTTONS.ALL_IN"),
    stake: stakeText(balance.div(timesPaid)),
  };
  const buttons = all ? [...usual, all] : usual;
  if (isCurrencyKnown && buttons.length === 0) return null;
  return (
    <View style={[styles.row, { backgroundColor, borderColor }]}>
      {buttons.map(({ place, label, stake }) => (
        <StakeButton
          key={place}
          label={label}
          onTap={() => {
            const currency = currentCurrency();
            logAnalyticsEvent("dud_coupon_predefined_amount", { amount: stake, currency });
            onChosen(stake);
          }}
        />
      ))}
    </View>
  );
}

/** Amounts with more characters get a wider button, so that they don't wrap. */
const longStake = 7;

interface ButtonProps {
  readonly label: string;
  readonly onTap: () => void;
}

function StakeButton({ label, onTap }: ButtonProps) {
  const { chipFill: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      onTap={onTap}
      hitSlop={4}
      style={[styles.button, label.length > longStake && styles.wide, { backgroundColor }]}
    >
      <AppText
        weight={600}
        color="filterChipText"
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        style={styles.label}
        testID={`PredefinedItem_${label}`}
      >
        {label}
      </AppText>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: 50,
    paddingHorizontal: 8,
    borderTopWidth: 1,
  },
  button: {
    flex: 1,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: 5,
  },
  wide: { flexGrow: 0, flexShrink: 0, flexBasis: "auto" },
  label: { textAlign: "center", lineHeight: 16 },
});
