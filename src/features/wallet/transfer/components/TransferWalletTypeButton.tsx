import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BalanceAmount } from "@/shell/app_bar/BalanceAmount";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { balanceOfKind } from "../../payments/balanceOfKind";
import { TransferController } from "../TransferController";

interface Props {
  readonly direction: "from" | "to";
}

const looks = {
  sport: { icon: "football", label: "WALLET.DEPOSIT.TYPE_SPORTS" },
  casino: { icon: "casino", label: "WALLET.DEPOSIT.TYPE_CASINO" },
} as const satisfies Readonly<Record<BalanceKind, object>>;

/** One of the two balances: what's there, and whether the money comes from there or goes there. */
export function TransferWalletTypeButton({ direction }: Props) {
  const kind = useController(TransferController, (it) => it[direction]);
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  const { surface: backgroundColor } = useAppTheme();
  const { icon, label } = looks[kind];
  const alignItems = direction === "from" ? "flex-start" : "flex-end";
  return (
    <View style={[styles.tile, { backgroundColor, alignItems }]}>
      <AppText size="caption" color="textSecondary">
        {translate(`WALLET.TRANSFER.TRANSFER_WALLET_TYPE_BUTTON.${direction.toUpperCase()}`)}
      </AppText>
      <View style={styles.name}>
        <AppIcon name={icon} size={20} color="iconSecondary" />
        <AppText weight={500}>{translate(label)}</AppText>
      </View>
      {isKnown ? (
        <BalanceAmount
          amount={balanceOfKind(balance, kind)}
          testID={`TransferWalletTypeButton_AnimatedFlipCounter_${translate(label)}`}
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
