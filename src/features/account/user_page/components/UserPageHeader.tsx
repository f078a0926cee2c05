/*
 * Puts together the avatar and identity of the player, below a notice for unverified players if
 * the brand wants one. The line on bonuses goes into `PlayerIdentity` as its child, which reserves
 * the space for it while the profile loads. `warnsUnverifiedPlayers` works in two places: it
 * allows the notice and removes the line on bonuses.
 */
import { StyleSheet, View } from "react-native";
import { accountValues } from "@/core/brand/accountValues";
import { walletValues } from "@/core/brand/walletValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { AppText } from "@/ui_kit/text/AppText";
import { PlayerIdentity } from "./PlayerIdentity";
import { UserPanelAvatar } from "./UserPanelAvatar";

/** The player's name, avatar and status. */
export function UserPageHeader() {
  // A profile that has not loaded does not count as unverified, so the notice waits until the
  // answer is known.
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

const textOf = (name: string) => translate(`USER.USER_PAGE.BONUS_ELIGIBLE.${name}`);

/** Whether the player may get bonuses. */
function BonusEligibilityLine() {
  const isAllowed = useController(
    UserSessionController,
    ({ profile }) => profile.balance.isBonusAllowed,
  );
  const isVerified = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isVerified,
  );
  const { warnsUnverifiedPlayers, tellsBonusRightOnceVerified } = accountValues;
  // Comes after the hooks because they have to run in each render, even if nothing is drawn.
  if (warnsUnverifiedPlayers || walletValues.hasCasinoBalance) return null;
  // Keeps an unverified player from reading a yes or no before the verification is done.
  if (tellsBonusRightOnceVerified && !isVerified) return null;
  // The inner text continues the same line, and a no stands out by its stronger colour.
  return (
    <AppText size="small" color="textSecondary">
      {`${textOf("TITLE")} `}
      <AppText size="small" color={isAllowed ? "textSecondary" : "textPrimary"}>
        {textOf(isAllowed ? "ALLOWED" : "NOT_ALLOWED")}
      </AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({
  notice: { paddingTop: 8, paddingHorizontal: 8 },
  player: { flexDirection: "row", gap: 16, padding: 16 },
});
