/*
 * Lists the security settings that the configuration turns on, in one section for the account and
 * one for this phone. Each account row has its own switch and opens its own page, while the phone
 * section depends on the passcode switch alone. The configuration is read while rendering, and the
 * state of two-factor login comes from the user session.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { PhoneLockRows } from "../security/components/PhoneLockRows";

/**
 * A function rather than a constant, so the configuration is read at each render and not once when
 * the module loads.
 */
const security = () => siteConfig().options.userProfileSettings.security.values;

/** Security settings of the account, and of this phone. */
export const SecuritySettingsPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("SETTINGS.SECURITY.TITLE")} />
    <PlayersOnly>
      <ScrollView>
        <AccountRows />
        {security().passcode.enabled && (
          <>
            <SectionHeader title={translate("SETTINGS.SECURITY.THIS_PHONE")} />
            <PhoneLockRows />
          </>
        )}
      </ScrollView>
    </PlayersOnly>
  </View>
);

/**
 * The id ends in the translated title, so it changes with the language of the app.
 */
const testIdOf = (title: string) => `SecurityMenuRow_buildTitle_Text_${title}`;

function AccountRows() {
  const { changePassword, smsConfirmation, googleAuthentication } = security();
  // Two-factor login needs the consent of both the partner and the site. If either switch is off,
  // the row is missing.
  const hasTwoFactor = partnerConfig().twoFactorEnabled && googleAuthentication.enabled;
  // Returns before the header is built, so that no heading stands above an empty section.
  if (!changePassword.enabled && !smsConfirmation.enabled && !hasTwoFactor) return null;
  const password = translate("SETTINGS.SECURITY.PASSWORD");
  const codes = translate("USER.USER_PAGE.SMS_CONFIRMATION.TITLE");
  return (
    <>
      <SectionHeader title={translate("SETTINGS.SECURITY.YOUR_ACCOUNT")} />
      {changePassword.enabled && (
        <LinkRow
          icon="key"
          title={password}
          testID={testIdOf(password)}
          onTap={() => openPage("UserChangePassword")}
        />
      )}
      {smsConfirmation.enabled && (
        <LinkRow
          icon="phone"
          title={codes}
          text={translate("SETTINGS.SECURITY.SMS_CONFIRMATION")}
          testID={testIdOf(codes)}
          onTap={() => openPage("SmsConfirmationPage")}
        />
      )}
      {hasTwoFactor && <TwoFactorRow />}
    </>
  );
}

/**
 * Kept apart from AccountRows, which can return early and shows this row conditionally. A hook
 * placed there after the return would break React's rule on the order of hooks.
 */
function TwoFactorRow() {
  const isOn = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isTwoFactorEnabled,
  );
  // The title is the same in both states. Only the value beside it tells whether two-factor login
  // is on.
  const title = translate("USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.ACTION_ENABLE");
  return (
    <LinkRow
      icon="shield"
      title={title}
      text={translate("SETTINGS.SECURITY.TWO_FACTOR")}
      value={translate(isOn ? "SETTINGS.ON" : "SETTINGS.OFF")}
      testID={testIdOf(title)}
      onTap={() => openPage("TwoFactorSettingsPage")}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
