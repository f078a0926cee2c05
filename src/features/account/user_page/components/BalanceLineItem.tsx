/*
 * Shows one amount of the balance beside its label. `BalanceLineItem` lays out the line and leaves
 * the amount to `BalanceValue`, which chooses between stars, a placeholder and the figure. For
 * accounts in the token's currency, `TokenWorth` adds the worth in dollars beneath it.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { accountSwitch } from "@/core/session/accountSwitch";
import { currentCurrency } from "@/core/session/currentCurrency";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

interface Props {
  /** Translated. */
  readonly label: string;
  readonly amount: Decimal;
  /** The amount that the player can bet with. */
  readonly isMain?: boolean;
  /**
   * Stands between the label and the amount.
   */
  readonly icon?: IconName;
}

/** One part of the player's balance. */
export const BalanceLineItem = ({ label, amount, isMain = false, icon }: Props) => (
  <View style={styles.line}>
    <AppText
      size={isMain ? "title" : "small"}
      weight={isMain ? 600 : 400}
      color={isMain ? "textPrimary" : "textSecondary"}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={styles.label}
    >
      {label}
    </AppText>
    {icon && <AppIcon name={icon} size={16} color="iconSecondary" />}
    <BalanceValue label={label} amount={amount} isMain={isMain} />
  </View>
);

/**
 * Follows the incognito mode, the loading of the profile and the account switch by itself, so the
 * line above it need not know about them.
 */
function BalanceValue({ label, amount, isMain }: Pick<Props, "label" | "amount" | "isMain">) {
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  const isLoaded = useController(UserSessionController, (session) => session.isProfileLoaded);
  // During a switch, the amount is still the former account's.
  const isSwitching = useNotifier(accountSwitch, ({ isUnderWay }) => isUnderWay);
  // `as const` keeps the literal types. Without it, `size` would widen to `string` and `weight` to
  // `number` when they are spread into the texts.
  const look = { size: isMain ? "title" : "small", weight: 600 } as const;
  // Tested before the loading state, so a player in incognito mode sees stars from the start and
  // no placeholder.
  if (isIncognito) {
    return (
      <AppText {...look} testID={`BalanceLineItem_Text_Incognito_${label}`}>
        ***
      </AppText>
    );
  }
  if (!isLoaded || isSwitching) return <SkeletonBlock width={72} height={16} radius={4} />;
  return (
    <View style={styles.amounts}>
      <AmountText
        {...look}
        value={amount}
        currency={currentCurrency()}
        testID={`BalanceLineItem_AnimatedFlipCounter_${label}_${currencySymbol()}`}
      />
      <TokenWorth amount={amount} />
    </View>
  );
}

/**
 * The amount converted from the site's crypto token to dollars, since few players know the token's value
 * by heart.
 */
function TokenWorth({ amount }: Pick<Props, "amount">) {
  const leftToRight = useLeftToRight();
  // Stays `undefined` both for an account in another currency and for a token that has no rate in
  // the list. Either way, no worth is shown.
  const rate = useController(UserSessionController, ({ profile, rates }) =>
    profile.balance.currency === tokenCurrency
      ? rates.find(({ currency }) => currency === tokenCurrency)?.amount
      : undefined,
  );
  // Without a rate the comparison gives `undefined`, so this one test covers a missing, zero,
  // negative or NaN rate. The amount needs its own test, because NaN times a valid rate is still
  // NaN.
  if (!rate?.greaterThan(0) || amount.isNaN()) return null;
  // With an amount of 250 and a rate of 0.04, the line tells a worth of 10 dollars.
  return (
    <AppText size="micro" color="textSecondary">
      {leftToRight(`≈ ${formatAmount(amount.times(rate), { currency: "USD" })} $`)}
    </AppText>
  );
}

/**
 * The label takes up the free width, which pushes the icon and the amount to the end of the line.
 * `amounts` aligns the dollars with the same edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
  label: { flex: 1 },
  amounts: { alignItems: "flex-end" },
});
