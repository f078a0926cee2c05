/*
 * Shows two switches that work in different ways. The first mirrors the phone's permission, and a
 * tap on it opens the phone's settings instead of changing a value here. The second writes to
 * UserSettingsController, which also decides whether that row is visible.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openAppSettings } from "@/core/platform/openAppSettings";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";
import { UserSettingsController } from "../UserSettingsController";
import { useAreNotificationsAllowed } from "../useAreNotificationsAllowed";

/** The notification settings: the phone's permission, and notifications about won bets. */
export function AppNotificationsPage() {
  const settings = useController(UserSettingsController);
  // `visible` opens or closes the row, `enabled` sets its switch; the two are independent here.
  const ofWins = useController(
    UserSettingsController,
    ({ dudWinNotification }) => dudWinNotification,
  );
  // Has three states, hence the comparisons with true and false below. While it's undefined, the
  // switch is off but the notice stays closed, so nobody is told that notifications are blocked
  // before the answer is known.
  const isAllowed = useAreNotificationsAllowed();
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("SETTINGS.NOTIFICATIONS.TITLE")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <ScrollView>
        <ExpandCollapse isOpen={isAllowed === false}>
          <View style={styles.info}>
            <NoticeBox text={translate("SETTINGS.NOTIFICATIONS.INFO")} />
          </View>
        </ExpandCollapse>
        <SwitchRow
          icon="bell"
          title={translate("SETTINGS.NOTIFICATIONS.TURN_ON_SWITCHER")}
          isOn={isAllowed === true}
          // Only the phone's own settings can change this permission.
          onChanged={openAppSettings}
        />
        <ExpandCollapse isOpen={ofWins.visible}>
          <SwitchRow
            icon="trophy"
            title={translate("SETTINGS.NOTIFICATIONS.SPORT_DUD_WIN_SWITCHER")}
            isOn={ofWins.enabled}
            onChanged={(isOn) => settings.setDudWinNotifications(isOn)}
          />
        </ExpandCollapse>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, info: { padding: 8 } });
