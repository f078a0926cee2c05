/*
 * Shows one saved wallet as a row with its logo, its number and its buttons. The row keeps no
 * state of its own: it reads from MyWalletsController whether its wallet is being deleted, and
 * passes the player's choices on to the controllers. A delete first goes through an alert, whose
 * primary action calls the controller. A deposit puts the method and the wallet into
 * DepositController, then opens the next page. Without a usable method, the row still shows the
 * wallet and can delete it, but offers no deposit.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { PaymentLogo } from "../../components/PaymentLogo";
import { DepositController } from "../../deposit/DepositController";
import type { PaymentSystemModel } from "../../payments/PaymentSystemModel";
import { MyWalletsController } from "../MyWalletsController";
import type { SavedPaymentWallet } from "../SavedPaymentWallet";

interface Props {
  readonly wallet: SavedPaymentWallet;
  /** The wallet's payment method; `undefined` if the player can't use it. */
  readonly system: PaymentSystemModel | undefined;
}

/** A saved card or account: players can deposit with it, or remove it. */
export function WalletItem({ wallet, system }: Props) {
  const { divider: borderColor } = useAppTheme();
  const controller = useController(MyWalletsController);
  // The id is in `deleted` from the confirmed tap until the answer or a logout. With 7 in the set,
  // the row of wallet 7 shows a loading button and that of wallet 8 doesn't. After a failure the
  // id leaves the set, so the player can try again.
  const isLeaving = useController(MyWalletsController, ({ deleted }) => deleted.has(wallet.id));
  const deposit = useController(DepositController);
  const leftToRight = useLeftToRight();
  // The logo falls back with `||` rather than `??`, so an empty image of the method gives way to
  // the wallet's own logo too, not just a missing method.
  return (
    <View style={[styles.row, { borderColor }]}>
      <PaymentLogo image={system?.image || wallet.logoUrl} />
      <View style={styles.texts}>
        <View style={styles.names}>
          <AppText weight={500} numberOfLines={2}>
            {leftToRight(wallet.walletId)}
          </AppText>
          {system && (
            <AppText size="small" color="textSecondary" numberOfLines={1}>
              {system.displayName}
            </AppText>
          )}
        </View>
        <View style={styles.buttons}>
          <SmallButton
            text={translate("WALLET.MY_WALLETS.ITEM.BUTTON_DELETE")}
            isLoading={isLeaving}
            onTap={() => askToDelete(() => controller.deleteWallet(wallet.id))}
          />
          {system && (
            <SmallButton
              text={translate("WALLET.MY_WALLETS.ITEM.BUTTON_DEPOSITE")}
              onTap={() => {
                // The page below is opened without arguments, so the choice must be in the
                // controller before it opens. It takes `walletId`, the number that players know,
                // while deleting takes the backend's `id`.
                deposit.choose(system, wallet.walletId);
                openPage("DepositMakeMethod");
              }}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Nothing is sent until the primary action is pressed; cancelling has no callback. Should a delete
 * be confirmed twice for one wallet, the controller ignores the second while the first is under
 * way.
 */
const askToDelete = (onPressed: () => void) =>
  showAlert(translate("WALLET.MY_WALLETS.ITEM.ALERT_DELETE.TITLE"), {
    style: "destructive",
    subtitle: translate("WALLET.MY_WALLETS.ITEM.ALERT_DELETE.SUBTITLE"),
    primaryAction: {
      label: translate("WALLET.MY_WALLETS.ITEM.ALERT_DELETE.BUTTON_DELETE"),
      style: "destructive",
      onPressed,
    },
    lastAction: {
      label: translate("WALLET.MY_WALLETS.ITEM.ALERT_DELETE.BUTTON_CANCEL"),
      style: "cancel",
    },
  });

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 8,
    paddingVertical: 12,
    paddingStart: 8,
    paddingEnd: 16,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: 8 },
  // Fixed height: the method loads later than the wallet, and must not shift what lies below.
  names: { minHeight: 40 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
