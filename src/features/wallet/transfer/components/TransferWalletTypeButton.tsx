/*
 * Shows one side of a transfer as a tile with its role, the balance's name and icon, and the
 * amount. Which balance that is comes from TransferController, while the money comes from the
 * session's profile. A swap therefore exchanges the contents of the two tiles and leaves their
 * places as they are.
 */
import { StyleSheet, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BalanceAmount } from "@/features/balance/components/BalanceAmount";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { balanceOfKind } from "../../payments/balanceOfKind";
import { balanceNames, TransferController } from "../TransferController";

interface Props {
  /**
   * Also the name of the controller's property to read and, in upper case, the end of the
   * caption's text key.
   */
  readonly direction: "from" | "to";
}

/**
 * `satisfies` makes a balance kind without an icon a type error, yet keeps the exact icon names.
 */
const icons = { sport: "football", casino: "casino" } as const satisfies Record<
  BalanceKind,
  IconName
>;

/**
 * In characters. Amounts of this length, such as millions, get a smaller font: each balance has only
 * half the screen's width.
 */
const longAmount = 10;

/** One of the player's two balances, as the source or the target of a transfer. */
export function TransferWalletTypeButton({ direction }: Props) {
  const kind = useController(TransferController, (it) => it[direction]);
  // Until the profile has loaded, its balance isn't the player's yet, so a skeleton stands in for
  // the amount.
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  const { surface: backgroundColor } = useAppTheme();
  const label = translate(balanceNames[kind]);
  // Looks at both balances although the tile shows one, so that both tiles get the same font size.
  // A text like "1234567.89" has 10 characters and already makes both small.
  const isLong = (["sport", "casino"] as const).some(
    (one) => formatAmount(balanceOfKind(balance, one)).length >= longAmount,
  );
  // The contents keep to the outer edges, away from the swap button in the middle.
  const alignItems = direction === "from" ? "flex-start" : "flex-end";
  return (
    <View style={[styles.tile, { backgroundColor, alignItems }]}>
      <AppText size="caption" color="textSecondary">
        {translate(`WALLET.TRANSFER.TRANSFER_WALLET_TYPE_BUTTON.${direction.toUpperCase()}`)}
      </AppText>
      <View style={styles.name}>
        <AppIcon name={icons[kind]} size={20} color="iconSecondary" />
        <AppText weight={500}>{label}</AppText>
      </View>
      {isKnown ? (
        <BalanceAmount
          amount={balanceOfKind(balance, kind)}
          size={isLong ? "small" : "title"}
          testID={`TransferWalletTypeButton_AnimatedFlipCounter_${label}`}
        />
      ) : (
        <SkeletonBlock width={72} height={20} radius={4} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, gap: 4, paddingHorizontal: 8, paddingVertical: 8, borderRadius: 5 },
  name: { flexDirection: "row", alignItems: "center", gap: 6 },
});
