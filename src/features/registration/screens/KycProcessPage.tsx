/*
 * Collects the identity data that a player still has to confirm, and saves it. The controller is
 * started with the player's profile and holds the values of the fields; the page reads them from
 * it and sends each change back through its setters. The controller also tells when saving is
 * possible or under way. Apart from logging out, the page offers no exit of its own until the save
 * is through, and the link in the consent text is limited for the same reason.
 */
import { StyleSheet, View } from "react-native";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { readAppLink, segmentAfter } from "@/core/links/readAppLink";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { openInformationPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LogOutButton } from "@/features/verification/gate/components/LogOutButton";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomDateField } from "@/ui_kit/fields/CustomDateField";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PhoneField } from "@/ui_kit/fields/PhoneField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { LinkedText } from "@/ui_kit/text/LinkedText";
import { KycCpfField } from "../components/KycCpfField";
import { KycProcessController } from "../kyc/KycProcessController";
import { useBackButton } from "../page/useBackButton";

/** Players of some countries have to confirm their identity here before they can go on. */
export function KycProcessPage({ close }: PageProps<"KycProcessPage">) {
  // Used twice: to start the controller, and to show the country, which the player can't change
  // here.
  const player = useController(UserSessionController, ({ profile }) => profile.personal);
  const kyc = usePageController(KycProcessController, (kyc) => kyc.start(player));
  const birthDate = useNotifier(kyc, ({ birthDate }) => birthDate);
  const phone = useNotifier(kyc, ({ phone }) => phone);
  const isPhoneMissing = useNotifier(kyc, ({ isPhoneMissing }) => isPhoneMissing);
  const canSave = useNotifier(kyc, ({ canSave }) => canSave);
  const isSaving = useNotifier(kyc, ({ isSaving }) => isSaving);
  // The handler does nothing on purpose: going back would take the player past this page without
  // having saved.
  useBackButton(() => undefined, false);
  // `close` goes to the controller's `save` instead of being called here, so the page stays open
  // until the controller calls it. A missing country code leaves the country field empty, rather
  // than asking for the translation of an incomplete key. The phone field is fixed to Brazil, with
  // "+55" and at most 11 digits.
  return (
    <FormPage
      title={translate("KYC_PROCESS.PAGE.TITLE")}
      exit={<LogOutButton />}
      actions={
        <PageFooter
          caption={
            <LinkedText
              text={translate("KYC_PROCESS.PAGE.CONSENTMENT")}
              onLink={followLink}
              size="caption"
              color="textSecondary"
            />
          }
        >
          <CustomButton
            style="secondary"
            text={translate("KYC_PROCESS.PAGE.SAVE_BUTTON.TITLE")}
            isEnabled={canSave}
            isLoading={isSaving}
            onTap={() => kyc.save(close)}
          />
        </PageFooter>
      }
    >
      <View style={styles.fields}>
        <CustomTextField
          label={translate("KYC_PROCESS.PAGE.FORM.COUNTRY.TITLE")}
          value={player.countryCode && translate(`REGISTRATION.COUNTRY.${player.countryCode}`)}
          isEnabled={false}
        />
        <KycCpfField kyc={kyc} />
        <CustomDateField
          label={translate("KYC_PROCESS.PAGE.FORM.BIRTH_DATE.TITLE")}
          value={birthDate}
          onChanged={kyc.setBirthDate}
        />
        <PhoneField
          label={translate("KYC_PROCESS.PAGE.FORM.PHONE_NUMBER.TITLE")}
          country="br"
          dialCode="+55"
          maxDigits={11}
          value={phone}
          onChanged={kyc.setPhone}
          isValid={!isPhoneMissing}
          errorText={translate("KYC_PROCESS.PAGE.FORM.PHONE_NUMBER.ERROR")}
        />
      </View>
    </FormPage>
  );
}

/**
 * Opens the terms, by their name or a link to them. Other links of the app stay closed: they could lead
 * past this page.
 */
function followLink(target: string) {
  if (isWebAddress(target)) openOutsideLink(target);
  else openInformationPage(segmentAfter(readAppLink(target), "information") ?? target);
}

const styles = StyleSheet.create({ fields: { gap: 16 } });
