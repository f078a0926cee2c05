/*
 * Lays out the form for one product, with a switch for each offered channel. Unsaved changes
 * belong to the parent: a switch reports them through onTouched, they come back as touched and are
 * laid over the flags from the profile. As soon as the result differs from the profile, a password
 * field and a save button appear. The button hands the merged flags to AlertSettingsController,
 * whose isSaving blocks the switches meanwhile.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { ConsentProduct, MarketingConsentFlags } from "@/core/session/MarketingConsentFlags";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useAreNotificationsAllowed } from "@/features/settings/useAreNotificationsAllowed";
import { FormBody } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";
import { AppText } from "@/ui_kit/text/AppText";
import { AlertSettingsController } from "../AlertSettingsController";
import { consentChannels } from "../consentChannels";

/**
 * Completes a key: with the product "sport", "EXPLANATION.SPORT" becomes
 * "USER.USER_PAGE.PREFERENCES.EXPLANATION.SPORT".
 */
const textOf = (name: string) => translate(`USER.USER_PAGE.PREFERENCES.${name}`);

/**
 * A missing channel means that the saved value holds. It doesn't mean "off".
 */
export type TouchedConsents = Partial<MarketingConsentFlags>;

interface Props {
  readonly product: ConsentProduct;
  /** What the player has changed, but not saved yet. */
  readonly touched: TouchedConsents;
  /**
   * Gets the whole new set, earlier changes included. The parent has to pass it back as touched,
   * or the switch keeps showing the old value.
   */
  readonly onTouched: (touched: TouchedConsents) => void;
  /**
   * Called once the backend has confirmed the save, not after a refusal or a missing answer.
   */
  readonly onSaved: () => void;
}

/** Switches for the channels by which the player wants advertising, for sport or for casino. */
export function NotificationsSettings({ product, touched, onTouched, onSaved }: Props) {
  const settings = useController(AlertSettingsController);
  const isSaving = useController(AlertSettingsController, (it) => it.isSaving);
  // Sport and casino have separate consents in the profile, so a change to one leaves the other
  // alone.
  const saved = useController(UserSessionController, ({ profile }) => profile.consents[product]);
  // Lives longer than its field: if the player undoes a change, the field goes, and with the next
  // change it returns with what was typed.
  const [password, setPassword] = useState("");
  // What the player hasn't touched shows the saved value.
  const flags = { ...saved, ...touched };
  const channels = consentChannels();
  // Compares the values and doesn't ask whether touched is empty. If email is saved as true and
  // the player turns it off and on again, touched is { email: true }, yet nothing has changed, so
  // the password field and the button go away. Channels that aren't offered have no say here.
  const isChanged = channels.some(([channel]) => flags[channel] !== saved[channel]);
  return (
    <>
      <FormBody actions={isChanged}>
        <View style={styles.rows}>
          <AppText color="textSecondary" style={styles.words}>
            {textOf(`EXPLANATION.${product.toUpperCase()}`)}
          </AppText>
          <TermsRow />
          {channels.map(([channel, label]) => (
            <SwitchRow
              key={channel}
              title={translate(label)}
              isOn={flags[channel]}
              // The page may close after saving: a change made meanwhile would be lost.
              isEnabled={!isSaving}
              onChanged={(isOn) => onTouched({ ...touched, [channel]: isOn })}
              testID={`UserPersonalNotificationChannels_CustomSwitchWidget_${translate(label)}_(isActive=${flags[channel]})`}
            />
          ))}
          <PushHint />
        </View>
        {isChanged && (
          <View style={styles.password}>
            <CustomTextField
              label={textOf("PASSWORD_LABEL")}
              isPassword
              maxLength={50}
              autoComplete="current-password"
              value={password}
              onChanged={setPassword}
              testID="NotificationsSettings_USER.USER_PAGE.PREFERENCES.PASSWORD"
            />
          </View>
        )}
      </FormBody>
      {isChanged && (
        <PageFooter>
          <CustomButton
            style="secondary"
            text={textOf("SAVE_BUTTON")}
            isLoading={isSaving}
            onTap={() => settings.save(flags, product, password, onSaved)}
            testID="NotificationsSettings_SAVE_BUTTON"
          />
        </PageFooter>
      )}
    </>
  );
}

/** Opens the site's page on what the player agrees to, if there is one. */
function TermsRow() {
  const url = siteConfig().cms.pages.consentReceiveMarketingOffers;
  const title = textOf("CONSENT_RECEIVE_MARKETING_OFFERS");
  // An empty address counts as no page, too.
  if (!url) return null;
  return <LinkRow title={title} onTap={() => openPage("AppWebPage", { title, url })} />;
}

/** Shown while the phone blocks all notifications, whatever is chosen here. */
function PushHint() {
  // Only a definite false shows the hint. An undefined result wouldn't, so nothing is claimed
  // while the permission isn't known.
  if (useAreNotificationsAllowed() !== false) return null;
  return (
    <LinkRow
      title={textOf("PUSH_NOTIFICATION_SYSTEM_INFO")}
      onTap={() => openPage("AppNotificationsPage")}
      testID="UserPersonalNotificationChannels_PUSH_NOTIFICATION_SYSTEM_INFO"
    />
  );
}

const styles = StyleSheet.create({
  // Rows reach from edge to edge, fields don't.
  rows: { marginHorizontal: -8 },
  words: { paddingHorizontal: 16, paddingBottom: 8 },
  password: { paddingTop: 16 },
});
