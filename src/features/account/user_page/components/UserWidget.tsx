/*
 * Lays out the player's panel in the menu: avatar, identity and incognito switch in one row, the
 * balance below, and the money buttons last. The panel itself holds no state and passes no props,
 * so its parts get their data on their own. The switch writes to IncognitoController, which is how
 * it can affect parts of the panel it isn't connected to.
 */
import { StyleSheet, View } from "react-native";
import { trackMenuDepositClick, trackMenuWithdrawClick } from "@/core/analytics/contentEvents";
import { accountValues } from "@/core/brand/accountValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { sideMenuWithdrawalAbSwitch } from "@/core/settings/abTestSwitches";
import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { PlayerIdentity } from "./PlayerIdentity";
import { UserBalanceWidget } from "./UserBalanceWidget";
import { UserPanelAvatar } from "./UserPanelAvatar";

/** The player in the menu: name, balance, and links to more. */
export const UserWidget = () => (
  <View style={styles.panel}>
    <View style={styles.player}>
      <UserPanelAvatar />
      <PlayerIdentity />
      <IncognitoEye />
    </View>
    <View style={styles.balance}>
      <UserBalanceWidget />
    </View>
    <MoneyButtons />
  </View>
);

/** Hides the player's name and balance from people nearby. */
function IncognitoEye() {
  // Without a selector the hook returns the controller, which is needed to call setIncognito. The
  // second call picks out the flag that the switch displays.
  const incognito = useController(IncognitoController);
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  return (
    <CustomTapArea
      role="switch"
      aria-checked={isIncognito}
      label={translate("USER.USER_WIDGET.INCOGNITO")}
      hitSlop={10}
      onTap={() => incognito.setIncognito(!isIncognito)}
      testID={`UserWidget_EyeIcon_(isIncognito=${isIncognito})`}
    >
      <AppIcon name={isIncognito ? "eyeOff" : "eye"} color="iconSecondary" />
    </CustomTapArea>
  );
}

/**
 * The deposit button is unconditional, while withdrawal depends on the brand or on an A/B test.
 */
function MoneyButtons() {
  // The brand comes first: where it already has withdrawal in the menu, the A/B switch isn't
  // called at all.
  const hasWithdrawal = accountValues.hasWithdrawalInMenu || sideMenuWithdrawalAbSwitch();
  return (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <CustomButton
          style="primary"
          text={translate("USER.USER_WIDGET.DEPOSIT")}
          onTap={() => {
            // The click is tracked before the page opens, and the same order holds for withdrawal.
            trackMenuDepositClick();
            openPage("DepositPage", { balance: "sport" });
          }}
        />
      </View>
      {hasWithdrawal && (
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
      )}
    </View>
  );
}

/**
 * Each button sits in a box with flex 1, so two buttons share the row equally and a lone deposit
 * button fills it.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, paddingTop: 16, paddingBottom: 12 },
  player: { flexDirection: "row", alignItems: "flex-start", gap: 16, paddingHorizontal: 16 },
  balance: { paddingHorizontal: 16 },
  buttons: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  button: { flex: 1 },
});
