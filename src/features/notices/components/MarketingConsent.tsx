/*
 * Renders a yes/no choice for each offered channel and keeps the answers in PopupController
 * instead of in the component. A choice goes to answerConsent, comes back through consentAnswers
 * and marks its row. Once each offered channel has an answer, the save button is enabled and its
 * tap hands the answers to saveConsent as flags. The close button shows only while the controller
 * reports canLeaveConsent.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import type { ConsentChannel } from "@/core/session/MarketingConsentFlags";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { RadioOptionRow } from "@/ui_kit/rows/RadioOptionRow";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";
import { consentChannels } from "../consent/consentChannels";
import { PopupController } from "../popups/PopupController";

const textOf = (name: string) => translate(`USER.USER_PAGE.PREFERENCES.${name}`);

/** Asks for the player's consent to advertising, for each channel. No answer is preselected. */
export function MarketingConsent() {
  const popups = useController(PopupController);
  const isSaving = useController(PopupController, ({ isSavingConsent }) => isSavingConsent);
  const canLeave = useController(PopupController, ({ canLeaveConsent }) => canLeaveConsent);
  // A channel without an answer is given to its row as "", which matches neither option, so
  // neither is marked.
  const answers = useController(PopupController, ({ consentAnswers }) => consentAnswers);
  // These channels get a row, and the same list decides whether saving is possible.
  const channels = consentChannels();
  // When the address is empty, the link is left out and the intro stands alone.
  const terms = siteConfig().cms.pages.consentReceiveMarketingOffers;
  // "as const" keeps the values as the literals "yes" and "no", which the row's type parameter
  // asks for.
  const options = [
    { value: "yes", label: translate("COMMON.YES") },
    { value: "no", label: translate("COMMON.NO") },
  ] as const;
  const save = () => {
    // Whatever isn't "yes" counts as no. If push isn't offered and so has no answer, it is sent as
    // false, even when the other four are "yes".
    const isWanted = (name: ConsentChannel) => answers[name] === "yes";
    popups.saveConsent({
      email: isWanted("email"),
      sms: isWanted("sms"),
      push: isWanted("push"),
      phone: isWanted("phone"),
      internal: isWanted("internal"),
    });
  };
  return (
    <View>
      <AppText color="textSecondary" style={styles.intro}>
        {textOf("INTRO")}
        {terms !== "" && (
          <>
            {" "}
            <InlineLink onPress={() => openUrl(terms)}>
              {textOf("CONSENT_RECEIVE_MARKETING_OFFERS")}
            </InlineLink>
          </>
        )}
      </AppText>
      {channels.map(([name, label]) => (
        <View key={name} style={styles.row}>
          <AppText weight={500} style={styles.label}>
            {translate(label)}
          </AppText>
          <View role="group" aria-label={translate(label)}>
            <RadioOptionRow<"yes" | "no" | "">
              options={options}
              selected={answers[name] ?? ""}
              onChanged={(answer) => answer && popups.answerConsent(name, answer)}
            />
          </View>
        </View>
      ))}
      <View style={styles.button}>
        <CustomButton
          style="secondary"
          text={textOf("SAVE_BUTTON")}
          isEnabled={channels.every(([name]) => answers[name])}
          isLoading={isSaving}
          onTap={save}
        />
        {canLeave && (
          <CustomButton
            style="transparent"
            text={translate("MESSAGES.POPUP.CLOSE")}
            onTap={() => popups.leaveConsent()}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { textAlign: "center", marginBottom: 8 },
  row: { minHeight: 44, flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flex: 1 },
  button: { marginTop: 16 },
});
