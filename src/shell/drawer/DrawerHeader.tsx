import { StyleSheet, View } from "react-native";
import { trackMenuDepositClick, trackMenuWithdrawClick } from "@/core/analytics/contentEvents";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { JoinBlock } from "@/features/auth/components/JoinBlock";
import { LoginForm } from "@/features/auth/components/LoginForm";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppText } from "@/ui_kit/text/AppText";
import { BalanceAmount } from "../app_bar/BalanceAmount";
import { shownAmounts } from "../app_bar/balanceAmounts";
import { PlayerAvatar } from "../app_bar/PlayerAvatar";
import { useHiddenText } from "../useHiddenText";

/** Who the player is and what they have, or the way in for guests. */
export function DrawerHeader() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  if (isLoggedIn) return <PlayerPanel />;
  return (
    <View style={styles.guest}>
      <LoginForm inDrawer />
      <JoinBlock inDrawer />
    </View>
  );
}

function PlayerPanel() {
  const { personal, balance } = useController(UserSessionController, ({ profile }) => profile);
  const isLoaded = useController(UserSessionController, (session) => session.isProfileLoaded);
  const hide = useHiddenText();
  const { main, second } = shownAmounts(balance, "sport");
  const name = [personal.firstName, personal.lastName].filter(Boolean).join(" ");
  return (
    <View style={styles.panel}>
      <View style={styles.player}>
        <PlayerAvatar size={40} />
        {isLoaded && (
          <View style={styles.account}>
            <View style={styles.name}>
              <AppText size="title" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
                {hide(name || personal.username)}
              </AppText>
              <AppText
                size="small"
                color="textSecondary"
                maxFontSizeMultiplier={1.2}
                style={styles.second}
              >
                {translate("LEFT_DRAWER.PLAYER_ID", { id: personal.id })}
              </AppText>
            </View>
            <View style={styles.amounts}>
              <BalanceAmount amount={main} />
              {second.greaterThan(0) && (
                <View style={[styles.second, styles.bonus]}>
                  <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
                    {translate("LEFT_DRAWER.BONUS")}
                  </AppText>
                  <BalanceAmount amount={second} size="small" weight={400} color="textSecondary" />
                </View>
              )}
            </View>
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <CustomButton
            style="primary"
            text={translate("USER.USER_WIDGET.DEPOSIT")}
            onTap={() => {
              trackMenuDepositClick();
              openPage("DepositPage", { balance: "sport" });
            }}
          />
        </View>
        <View style={styles.button}>
          <CustomButton
            style="grey"
            text={translate("WALLET.WITHDRAWAL.TITLE")}
            onTap={() => {
              trackMenuWithdrawClick();
              openPage("WithdrawalPage");
            }}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  guest: { gap: 8, paddingTop: 16, paddingHorizontal: 8 },
  panel: { paddingTop: 16, paddingBottom: 12 },
  player: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  // Where name and money find no room side by side, the money takes a line of its own.
  account: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12 },
  name: { flexGrow: 1, flexShrink: 1, maxWidth: "100%", paddingBottom: 2 },
  amounts: { marginStart: "auto", alignItems: "flex-end", paddingBottom: 2 },
  second: { marginTop: -2 },
  bonus: { flexDirection: "row", gap: 4 },
  buttons: { flexDirection: "row", gap: 8, paddingTop: 12, paddingHorizontal: 8 },
  button: { flex: 1 },
});
