/*
 * Lets the player enter a phone number and, where the form allows several countries, choose the
 * country code in a sheet. The phone's field state holds the country, the prefix and the number;
 * the components subscribe to them and pass input back through `type` and `chooseCountry`. Below
 * the input, a notice about an SMS code appears or disappears with the state of the form.
 */
import { StyleSheet, View } from "react-native";
import { logAnalyticsEventDebounced } from "@/core/analytics/logAnalyticsEventDebounced";
import { registrationValues } from "@/core/brand/registrationValues";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import { smsVerificationApplies } from "@/core/forms/smsVerificationApplies";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { PhoneField } from "@/ui_kit/fields/PhoneField";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { FieldViewProps } from "./FieldViewProps";
import { focusField, useFieldInput } from "./fieldFocus";
import { useFormField } from "./useFormField";

/**
 * The check is made here, outside `PhoneNumber`, so that its hooks can rely on a
 * `PhoneFieldState`. Any other kind of field shows nothing.
 */
export const RegistrationPhone = ({ field, ...rest }: FieldViewProps) =>
  field instanceof PhoneFieldState ? <PhoneNumber phone={field} {...rest} /> : null;

interface Props extends Omit<FieldViewProps, "field"> {
  readonly phone: PhoneFieldState;
}

/** A phone number with its country code, which is fixed by the form or chosen by the player. */
function PhoneNumber({ phone, form, onNext }: Props) {
  const { value, isEnabled, errorText } = useFormField(phone);
  const country = useNotifier(phone, ({ country }) => country);
  const dialCode = useNotifier(phone, ({ prefix }) => prefix);
  // This hint wins over the general one. Without it, a dial code that is a bare "+" brings up the
  // text for typing the whole number, and any other code leaves the hint empty.
  const formHint = useNotifier(phone, ({ phoneSettings }) => phoneSettings?.hint);
  const { label, codeSelectorLabel, multiCountry } = phone.settings;

  // Passed on only if `multiCountry` is set; otherwise the code can't be tapped.
  const chooseCode = async () => {
    const code = await openSheet("PhoneCodePage", {
      title: translate(codeSelectorLabel) || translate("REGISTRATION.FIELD.PHONE.CODE"),
      codes: [...phone.codes.keys()],
      selected: country,
    });
    // Without a choice from the sheet, the country and the focus stay as they are.
    if (code === undefined) return;
    phone.chooseCountry(code);
    // Returns the player to the number, as the sheet was opened from within this field.
    focusField(phone);
  };

  return (
    <View>
      <PhoneField
        ref={useFieldInput(phone)}
        label={translate(label)}
        country={country}
        dialCode={dialCode}
        onCodeTap={multiCountry ? chooseCode : undefined}
        maxDigits={registrationValues.maxPhoneDigits}
        hint={formHint || (dialCode === "+" ? translate("REGISTRATION.FIELD.PHONE.WHOLE") : "")}
        value={String(value ?? "")}
        onChanged={(text) => {
          logAnalyticsEventDebounced("signup_phone_form_input");
          phone.type(text);
        }}
        onSubmitted={onNext}
        returnKeyType="next"
        submitBehavior="submit"
        isEnabled={isEnabled}
        isValid={errorText === undefined}
        errorText={errorText}
        labelTestID={`RegistrationPhone_WidgetLabel_${translate(label)}`}
        codeTestID={`RegistrationPhone_${multiCountry ? "v.code" : "phonePrefix"}_${dialCode}`}
      />
      <SmsNotice phone={phone} form={form} />
    </View>
  );
}

/** Announces a code by SMS. Whether one is sent may depend on the country. */
function SmsNotice({ phone, form }: Omit<Props, "onNext">) {
  // The form's country field is watched if there is one, otherwise the phone itself. The callback
  // below ignores the notifier that it's given and works out the answer from the whole form, so
  // this choice decides only when it's evaluated again.
  const country = form.find("country_code") ?? phone;
  const willCome = useNotifier(country, () => smsVerificationApplies(form));
  if (!willCome) return null;
  return (
    <View style={styles.notice}>
      <View style={styles.icon}>
        <AppIcon name="info" size={16} color="iconSecondary" />
      </View>
      <AppText size="small" color="textSecondary" style={styles.text}>
        {translate("REGISTRATION.FIELD.PHONE.VERIFICATION_HINT")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: 8, paddingTop: 4, paddingHorizontal: 8 },
  icon: { width: 20, alignItems: "center" },
  text: { flex: 1 },
});
