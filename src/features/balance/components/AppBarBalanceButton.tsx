/*
 * Shows the player's balance in the app bar, next to a plus button that starts a deposit. The
 * balance itself is a second tap area: it leads to the wallets where the player can change
 * accounts, and otherwise starts the same deposit as the plus. The amounts are a component with
 * its own subscriptions to the session and the account switch, so they can give way to a skeleton
 * while both tap areas stay usable.
 */
import { StyleSheet, View } from "react-native";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { frameValues } from "@/core/brand/frameValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { accountSwitch } from "@/core/session/accountSwitch";
import { parentCurrency } from "@/core/session/parentCurrency";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SkeletonLine } from "@/ui_kit/states/SkeletonLine";
import { type AppBarBalanceKind, shownAmounts } from "../balanceAmounts";
import { BalanceAmount } from "./BalanceAmount";

interface Props {
  /**
   * Picks the amounts to show, and is passed on to the deposit page as `balance`.
   */
  readonly kind: AppBarBalanceKind;
  /** The page's name in analytics. */
  readonly place?: string;
}

/** The player's balance, and the button for a deposit. */
export function AppBarBalanceButton({ kind, place = "home_screen" }: Props) {
  const { positive } = useAppTheme();
  // The selector ignores the session and reads a plain function, so the value is as fresh as the
  // last session change or render. An empty parent currency means that the player isn't in a child
  // account.
  const isInChild = useController(UserSessionController, () => parentCurrency() !== "");
  // Some games lead to another account even on sites without `multiwallet`: players need a way back.
  const hasWallets = siteConfig().features.multiwallet || isInChild;
  // Shared by the plus button and, without wallets, the balance. Both events are logged before the
  // page opens; only the second one carries `place`.
  const openDeposit = () => {
    logAnalyticsEvent("deposit_button_header");
    analyticsTracker.trackClick({
      id: "deposit_header_btn",
      name: "Deposit",
      type: "Button",
      group: "deposit_start",
      screen: { name: place },
    });
    openPage("DepositPage", { balance: kind });
  };
  // The row's gap of 8 is filled by the deposit button's `hitSlop` of 8. The balance therefore has
  // no slop on its right, where the two tap areas would overlap. The deposit button can be tapped
  // on 28 + 2 × 8 = 44 points.
  return (
    <View style={styles.row}>
      <CustomTapArea
        onTap={hasWallets ? () => openPage("MultiWalletPage") : openDeposit}
        hitSlop={{ top: 10, bottom: 10, left: 8 }}
        style={styles.balance}
      >
        <Amounts kind={kind} />
        {hasWallets && <AppIcon name="chevronDown" size={12} color="iconSecondary" />}
      </CustomTapArea>
      <CustomTapArea
        label={translate("APP_BAR.DEPOSIT")}
        onTap={openDeposit}
        hitSlop={8}
        testID="AppBarBalanceButton_Icons.add"
        style={[styles.deposit, { backgroundColor: positive }]}
      >
        <AppIcon name="plus" size={18} color="onPositiveIcon" />
      </CustomTapArea>
    </View>
  );
}

function Amounts({ kind }: Pick<Props, "kind">) {
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  const isLoaded = useController(UserSessionController, (session) => session.isProfileLoaded);
  // The balance is about to be another account's.
  const isSwitching = useNotifier(accountSwitch, ({ isUnderWay }) => isUnderWay);
  // Covers both a profile that hasn't loaded and a switch under way, when the loaded balance still
  // belongs to the account being left. The skeleton caps font scaling at 1.2, like the text that
  // replaces it.
  if (!isLoaded || isSwitching) {
    return (
      <View
        accessible={false}
        role="img"
        aria-label={translate("APP_BAR.BALANCE")}
        style={styles.amounts}
      >
        <SkeletonLine size="title" width={72} maxFontSizeMultiplier={1.2} />
      </View>
    );
  }
  // `second` gets its line only above zero, so a player without such money sees a single amount.
  const { main, second } = shownAmounts(balance, kind);
  return (
    <View style={styles.amounts}>
      <BalanceAmount amount={main} />
      {second.greaterThan(0) && (
        <View style={styles.second}>
          {frameValues.showsFreebets && <AppIcon name="gift" size={16} color="iconSecondary" />}
          <BalanceAmount amount={second} size="small" color="textSecondary" />
        </View>
      )}
    </View>
  );
}

/**
 * The deposit button is a circle because its radius of 14 is half of its side of 28; change them
 * together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingEnd: 16 },
  balance: { flexDirection: "row", alignItems: "center", gap: 4 },
  amounts: { alignItems: "flex-end", paddingBottom: 2 },
  second: { flexDirection: "row", alignItems: "center", gap: 4, marginTop: -2 },
  deposit: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 14,
  },
});
