import { StyleSheet, View } from "react-native";
import { accountValues } from "@/core/brand/accountValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { BonusEligibilityLine } from "./BonusEligibilityLine";
import { PlayerIdentity } from "./PlayerIdentity";
import { UserPanelAvatar } from "./UserPanelAvatar";

/** Whose page it is. */
export function UserPageHeader() {
  const isUnverified = useController(
    UserSessionController,
    ({ profile, isProfileLoaded }) => isProfileLoaded && !profile.verification.isVerified,
  );
  return (
    <>
      {accountValues.warnsUnverifiedPlayers && isUnverified && (
        <View style={styles.notice}>
          <NoticeBox isWarning text={translate("USER_PROFILE.IF_NOT_VERIFIED")} />
        </View>
      )}
      <View style={styles.player}>
        <UserPanelAvatar />
        <PlayerIdentity>
          <BonusEligibilityLine />
        </PlayerIdentity>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  notice: { paddingTop: 8, paddingHorizontal: 8 },
  player: { flexDirection: "row", gap: 16, padding: 16 },
});
