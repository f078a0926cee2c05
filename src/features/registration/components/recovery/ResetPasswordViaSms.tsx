/*
 * Lets the player choose a country and type the rest of a phone number, then hands both to
 * ResetPasswordViaSmsController as one string of digits. The number typed on the previous page is
 * split once to prefill both fields. Country and digits belong together: choosing another country
 * empties the digits.
 */
import { useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logAnalyticsEventDebounced } from "@/core/analytics/logAnalyticsEventDebounced";
import { registrationValues } from "@/core/brand/registrationValues";
import { countryOptionTable, putDetectedCountryFirst } from "@/core/forms/countryOptions";
import { dropHomeZeros } from "@/core/forms/dropHomeZeros";
import type { FieldOption } from "@/core/forms/FieldOption";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PhoneField } from "@/ui_kit/fields/PhoneField";
import { AppText } from "@/ui_kit/text/AppText";
import { ResetPasswordViaSmsController } from "../../recovery/ResetPasswordViaSmsController";
import { CountrySelectorField } from "../fields/CountrySelectorField";
import type { RecoveryProps } from "./RecoveryProps";

/** Sends a new password to the account's phone. */
export function ResetPasswordViaSms({ contact = "" }: RecoveryProps) {
  const recovery = useController(ResetPasswordViaSmsController);
  const isLoading = useController(ResetPasswordViaSmsController, ({ isLoading }) => isLoading);
  // The initializer runs on the first render alone, so a contact that changes later doesn't
  // overwrite what the player has typed. The result is undefined if no country's prefix begins the
  // contact, as with an e-mail address.
  const [typed] = useState(() => splitNumber(contact));
  // Falls back to the brand's home country, and stays undefined if the table has no entry for that
  // one.
  const [country, setCountry] = useState<FieldOption | undefined>(
    () => typed?.country ?? countryOptionTable.get(registrationValues.homeCountry),
  );
  const [phone, setPhone] = useState(typed?.digits ?? "");
  // Without a known prefix a lone "+" remains, and the player types the whole number, country code
  // included, as the hint of the phone field then asks.
  const dialCode = country?.phoneSettings?.prefix ?? "+";
  useEffect(() => logAnalyticsEvent("restore_screen_view"), []);

  const send = () => {
    // The keyboard's send key calls this too, and it isn't covered by the disabled state of the
    // button, so the conditions are checked again here.
    if (phone === "" || isLoading) return;
    logAnalyticsEvent("restore_sms_send_button_click");
    Keyboard.dismiss();
    // The plus sign is dropped: "+49" and "151" are sent as "49151". With a lone "+" the typed
    // digits go out as they are. The callback empties the digits but keeps the country.
    recovery.send(dialCode.replace("+", "") + phone, () => setPhone(""));
  };
  return (
    <View style={styles.form}>
      <AppText size="title" weight={500} style={styles.title}>
        {translate("FORGOT_PASSWORD.SUB_TITLE_SMS")}
      </AppText>
      <CountrySelectorField
        label={translate("FORGOT_PASSWORD.INPUTS.COUNTRY")}
        hint={translate("FORGOT_PASSWORD.INPUTS.CHOOSE_COUNTRY")}
        value={country}
        isSettled={phone !== "" || typed !== undefined}
        onChanged={(next) => {
          setCountry(next);
          setPhone("");
        }}
      />
      <PhoneField
        label={translate("FORGOT_PASSWORD.INPUTS.PHONE_NUMBER")}
        country={country?.value ?? ""}
        dialCode={dialCode}
        hint={country ? undefined : translate("REGISTRATION.FIELD.PHONE.WHOLE")}
        value={phone}
        onChanged={(text) => {
          logAnalyticsEventDebounced("restore_sms_input");
          setPhone(dropHomeZeros(dialCode, text));
        }}
        onSubmitted={send}
        returnKeyType="send"
        submitBehavior="submit"
      />
      <CustomButton
        style="secondary"
        text={translate("FORGOT_PASSWORD.SEND_SMS_BUTTON")}
        isEnabled={phone !== ""}
        isLoading={isLoading}
        onTap={send}
      />
    </View>
  );
}

/**
 * Splits "+49151" into the country and the rest. Some codes belong to several countries: the detected
 * one wins.
 */
function splitNumber(contact: string) {
  const countries = putDetectedCountryFirst([...countryOptionTable.values()]);
  // Countries without a prefix are left out, since their lone "+" would match every international
  // number. The longest matching prefix wins, so a code that merely begins another one doesn't
  // take its numbers. The sort is stable, so among equal prefixes the detected country stays
  // first.
  const [longest] = countries
    .map((country) => ({ country, prefix: country.phoneSettings?.prefix ?? "+" }))
    .filter(({ prefix }) => prefix !== "+" && contact.startsWith(prefix))
    .sort((one, other) => other.prefix.length - one.prefix.length);
  // For "+49151" and the prefix "+49" the digits are "151". A contact that is nothing but a prefix
  // gives a country and empty digits.
  return longest && { country: longest.country, digits: contact.slice(longest.prefix.length) };
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  title: { paddingHorizontal: 8 },
});
