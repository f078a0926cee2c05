/*
 * Shows a strip with the text for the current step state, and in two states a button that leads to
 * the check. Site settings and the player's profile together decide whether the strip appears. The
 * button either opens the alert for the check at once or sends the player to the page for
 * documents, depending on the brand.
 */
import { StyleSheet, View } from "react-native";
import { verificationValues } from "@/core/brand/verificationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openDocumentsPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppText } from "@/ui_kit/text/AppText";
import { VerificationController } from "../../VerificationController";
import { showSignicatAlert } from "../showSignicatAlert";
import { signicatStepStateText } from "../signicatStepStateText";

/** The state of the site's identity check, until it's done. */
export function SignicatStatusBar() {
  // Joins two answers in one value: `undefined` hides the strip, and a number is the state to
  // show.
  const state = useController(UserSessionController, ({ profile }) => {
    const { options, features } = siteConfig();
    const isWanted =
      options.appBarVerificationEnabled &&
      features.kycVerificationCodes.activeStep !== 0 &&
      profile.verification.verificationStepFlag &&
      profile.personal.id !== "";
    return isWanted ? profile.verification.activeStepState : undefined;
  });
  // Compared with `undefined`, because state 0 is falsy and still needs the strip.
  if (state === undefined) return null;
  return (
    <View style={styles.strip}>
      <AppText size="small" numberOfLines={2} style={styles.text}>
        {signicatStepStateText(state)}
      </AppText>
      {(state === 0 || state === 5) && <StartButton isEnabled={state === 5} />}
    </View>
  );
}

/**
 * Rendered in states 0 and 5 but enabled only in 5: in 0 the backend is still preparing the check.
 */
function StartButton({ isEnabled }: { readonly isEnabled: boolean }) {
  const verification = useController(VerificationController);
  // Disables the button on the check's own page, which also shows this bar.
  const isCheckOpen = useController(VerificationController, (it) => it.providers.isOpen);
  const start = () => {
    if (verificationValues.startsCheckFromAppBar) return showSignicatAlert(verification);
    // Set before the page opens, so that the page can find the wish on its first render and scroll
    // to the providers' checks.
    verification.providers.setWanted(true);
    openDocumentsPage();
  };
  return (
    <View style={styles.button}>
      <CustomButton
        style="secondary"
        text={translate("SIGNICAT.APP_BAR_BUTTON.TITLE")}
        isEnabled={isEnabled && !isCheckOpen}
        onTap={start}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 56,
    paddingStart: 16,
    paddingEnd: 8,
  },
  text: { flex: 1 },
  button: { maxWidth: "40%" },
});
