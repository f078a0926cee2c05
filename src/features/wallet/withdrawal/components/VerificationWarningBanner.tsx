/*
 * Picks one of two notices about identity checks for a player who is about to withdraw. The
 * warning box with its link to the documents page appears only if the profile has loaded, isn't
 * verified, and the brand's `showsWithdrawalVerification` is on. In every other case the shared
 * `WalletVerificationNotice` takes its place.
 */
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { WalletVerificationNotice } from "../../components/WalletVerificationNotice";

/** Tells players who haven't verified their identity to do so before they choose a method. */
export function VerificationWarningBanner() {
  const { divider: borderColor } = useAppTheme();
  // A profile that hasn't loaded counts as proved, so verified players don't see the warning flash
  // up during loading. The order matters too: `verification` is read only once the profile is
  // there.
  const isProved = useController(
    UserSessionController,
    ({ isProfileLoaded, profile }) => !isProfileLoaded || profile.verification.isVerified,
  );
  if (isProved || !walletValues.showsWithdrawalVerification) {
    return <WalletVerificationNotice direction="withdrawal" />;
  }
  return (
    <View style={[styles.frame, { borderColor }]}>
      <NoticeBox
        isWarning
        text={translate("WALLET.WITHDRAWAL.VERIFICATION_REQUIRED_MESSAGE")}
        link={{
          text: translate("VERIFICATION_BANNER.VERIFY_BUTTON"),
          onTap: () => openPage("DocumentsPage"),
          testID: "VerificationWarningBanner_VerifyButton",
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { padding: 8, borderBottomWidth: 1 } });
