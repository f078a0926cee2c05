/*
 * Greets the player after the registration and shows a button for each next step that the site's
 * settings turn on: deposit, verification and profile. Each button closes this screen before it
 * opens anything else. Skipping leads to a popup instead of a page.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PopupController } from "@/features/notices/popups/PopupController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { StateDrawing } from "@/ui_kit/drawings/StateDrawing";
import { AppText } from "@/ui_kit/text/AppText";

/** Welcomes a new player, and offers what the site wants them to do first. */
export function RegistrationSuccessScreen({ close }: PageProps<"RegistrationSuccessScreen">) {
  const insets = useContext(SafeAreaInsetsContext);
  // May be missing, in which case the title without a name is used.
  const name = useController(UserSessionController, ({ profile }) => profile.personal.firstName);
  const popups = useController(PopupController);
  const { verify, deposit, profile } = siteConfig().features.reg2DepAlert;

  // Returns the handler instead of running it, so the buttons can pass the result to `onTap`.
  // Closing comes first, so that the new page doesn't open on top of this screen.
  const leaveFor = (open: () => void) => () => {
    close();
    open();
  };
  const skip = () => {
    close();
    // Waits for the next turn of the timers, so the popup is asked for after the code that closes
    // the screen has run, not in the middle of it.
    after(0, () => popups.showFixedPopupAfterRegistration());
  };
  // Only the first button on offer stands out. With deposit and verification, deposit is "primary"
  // and verification "grey"; verification alone is "secondary". The profile button follows the
  // same rule, and is grey as soon as one of the others is there. Skipping is offered next to
  // deposit or verification, not next to the profile alone. The bottom padding adds the inset to
  // 12: an inset of 34 gives 46, and without insets it stays at 12.
  return (
    <View
      style={[styles.page, { paddingTop: insets?.top, paddingBottom: 12 + (insets?.bottom ?? 0) }]}
    >
      <View style={styles.middle}>
        <StateDrawing name="person" />
        <AppText
          size="display"
          weight={600}
          role="heading"
          style={styles.centred}
          testID="RegistrationSuccessScreen_REGISTRATION_SUCCESS.TITLE"
        >
          {name
            ? translate("REGISTRATION.REGISTRATION_SUCCESS.TITLE_WITH_NAME", { name })
            : translate("REGISTRATION.REGISTRATION_SUCCESS.TITLE")}
        </AppText>
        <AppText
          color="textSecondary"
          style={styles.centred}
          testID="RegistrationSuccessScreen_REGISTRATION_SUCCESS.SUB_TITLE"
        >
          {translate("REGISTRATION.REGISTRATION_SUCCESS.SUB_TITLE")}
        </AppText>
      </View>
      {deposit && (
        <CustomButton
          style="primary"
          text={translate("REGISTRATION.REGISTRATION_SUCCESS.DEPOSIT_BUTTON")}
          onTap={leaveFor(() => openPage("DepositPage", { balance: "sport" }))}
        />
      )}
      {verify && (
        <CustomButton
          style={deposit ? "grey" : "secondary"}
          text={translate("REGISTRATION.REGISTRATION_SUCCESS.VERIFY_BUTTON")}
          onTap={leaveFor(() => openPage("DocumentsPage"))}
        />
      )}
      {profile && (
        <CustomButton
          style={verify || deposit ? "grey" : "secondary"}
          text={translate("REGISTRATION.REGISTRATION_SUCCESS.PROFILE_BUTTON")}
          onTap={leaveFor(() => openPage("PersonalInformationPage"))}
        />
      )}
      {(verify || deposit) && (
        <CustomButton
          style="transparent"
          text={translate("REGISTRATION.REGISTRATION_SUCCESS.SKIP_BUTTON")}
          onTap={skip}
        />
      )}
    </View>
  );
}

/**
 * `middle` takes all the height that is left, which centres the greeting and keeps the buttons at
 * the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 8, paddingHorizontal: 8 },
  middle: { flex: 1, alignItems: "center", justifyContent: "center", gap: 8, padding: 8 },
  centred: { textAlign: "center" },
});
