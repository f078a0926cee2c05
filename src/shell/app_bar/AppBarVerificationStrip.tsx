/*
 * Shows a line that leads to the documents page while the site's settings and the player's profile
 * both call for it, and nothing otherwise. A single selector on the session works this out as a
 * boolean.
 */
import { StyleSheet } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openDocumentsPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

/** Reminds players whose identity isn't proved yet, where the site wants that. */
export function AppBarVerificationStrip() {
  const isWanted = useController(UserSessionController, ({ profile }) => {
    const { options, features } = siteConfig();
    const isPlain = features.kycVerificationCodes.activeStep === 0;
    // A profile with an empty id gets no strip, whatever isVerified says.
    const isOpen = profile.personal.id !== "" && !profile.verification.isVerified;
    return options.appBarVerificationEnabled && isPlain && isOpen;
  });
  if (!isWanted) return null;
  // The whole strip takes the tap; the coloured words only look like a link and have no handler of
  // their own.
  return (
    <CustomTapArea onTap={openDocumentsPage} style={styles.strip}>
      <AppText style={styles.text}>
        {translate("MAIN_APP_BAR.VERIFICATION_WIDGET.TEXT")}{" "}
        <AppText weight={600} color="accentLink">
          {translate("MAIN_APP_BAR.VERIFICATION_WIDGET.LINK")}
        </AppText>
      </AppText>
      <AppIcon name="chevronForward" size={12} color="accentIcon" />
    </CustomTapArea>
  );
}

/**
 * The text may shrink, so a long translation wraps and leaves room for the icon.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: "row", alignItems: "center", gap: 8, padding: 8, paddingHorizontal: 16 },
  text: { flexShrink: 1 },
});
