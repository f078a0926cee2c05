/*
 * Builds a login form that takes an e-mail address, a username or a phone number, depending on the
 * chosen type. The form keeps a single login text for all types, so the widget remembers the last
 * phone number and the last name itself and swaps them in when the type changes. The phone field's
 * text leaves out the country code, which is cut off a saved number and put in front again on
 * submit.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { LoginFormVariant } from "@/core/brand/loginValues";
import { translate } from "@/core/localization/translate";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PhoneField } from "@/ui_kit/fields/PhoneField";
import { LoginFormFrame } from "./LoginFormFrame";
import { useLoginForm, useSavedCredentials } from "./useLoginForm";

/** `code` is the backend's id of the type. */
const loginTypes = {
  email: {
    code: 2,
    name: "LOGIN.TYPE.EMAIL",
    label: "LOGIN.TYPE.EMAIL",
    hint: "LOGIN.HINTS.EMAIL",
  },
  username: {
    code: 1,
    name: "LOGIN.TYPE.USERNAME",
    label: "LOGIN.INPUTS.USERNAME",
    hint: "LOGIN.HINTS.USERNAME",
  },
  phone: {
    code: 3,
    name: "LOGIN.TYPE.PHONE",
    label: "LOGIN.INPUTS.PHONE",
    hint: "LOGIN.HINTS.PHONE",
  },
};

interface Props extends LoginFormVariant {
  readonly inDrawer: boolean;
}

/** The login form of brands whose players may log in with a phone number of their country. */
export function CountryCodeLoginWidget({ types, countryCode, country, inDrawer }: Props) {
  const form = useLoginForm("_menu", inDrawer);
  // Starts with the brand's first type, or with the phone number if the list is empty.
  const [type, setType] = useState(types[0] ?? "phone");
  const [lastPhone, setLastPhone] = useState("");
  /** The last text that wasn't a phone number: an e-mail address or a username. */
  const [lastName, setLastName] = useState("");
  const { code, label, hint } = loginTypes[type];
  const field = form.bind("login");

  useSavedCredentials(form, ({ username, password, extras }) => {
    // With a single type, this callback fills in nothing.
    if (types.length === 1) return;
    // Earlier versions didn't save the type.
    const savedType = types.find((one) => loginTypes[one].code === extras?.loginType);
    if (savedType) setType(savedType);
    if (savedType === "phone") {
      // With the country code 994, a saved 994501234567 becomes 501234567. Left in, the code would
      // be doubled on submit.
      const phone = username.replace(countryCode, "");
      setLastPhone(phone);
      form.setText("login", phone);
    } else {
      setLastName(username);
      // A name of unknown type stays out of a phone field. It waits in lastName until the player
      // changes the type.
      if (savedType || type !== "phone") form.setText("login", username);
    }
    form.fillInPassword(password);
  });

  const changeType = (next: typeof type) => {
    // Without a remembered name, the current text is carried over, even a phone number: 501234567
    // then appears in the e-mail field.
    const text = next === "phone" ? lastPhone : lastName || form.login;
    form.setText("login", text);
    setType(next);
  };
  const login = (type === "phone" ? countryCode : "") + form.login;
  // Empty while no number is typed, not a bare "+994".
  const contact = type === "phone" && form.login ? `+${login}` : form.login;

  return (
    <LoginFormFrame
      form={form}
      onSubmit={() => form.submit(login, code)}
      contact={contact}
      name="LoginWidget"
    >
      {types.length > 1 && (
        <View role="group" aria-label={translate("LOGIN.INPUTS.LOGIN_TYPE")} style={styles.types}>
          <SegmentedControl
            segments={types.map((value) => ({ value, label: translate(loginTypes[value].name) }))}
            selected={type}
            onChanged={changeType}
          />
        </View>
      )}
      {type === "phone" ? (
        <PhoneField
          ref={field.ref}
          value={field.value}
          label={translate(label)}
          hint={translate(hint)}
          dialCode={`+${countryCode}`}
          country={country}
          maxDigits={11}
          returnKeyType="next"
          submitBehavior="submit"
          onChanged={(phone) => {
            // Also remembers an emptied field, unlike the names below.
            setLastPhone(phone);
            form.type("login", phone);
          }}
          onSubmitted={() => form.focus("password")}
        />
      ) : (
        <CustomTextField
          {...field}
          label={translate(label)}
          hint={translate(hint)}
          errorText={translate("LOGIN.EMAIL_ERRORS.REQUIRED")}
          inputMode={type === "email" ? "email" : "text"}
          autoComplete={type}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onChanged={(name) => {
            // An emptied field doesn't erase the remembered name, so changing to the phone number
            // and back restores it.
            if (name) setLastName(name);
            field.onChanged(name);
          }}
          onSubmitted={() => form.focus("password")}
        />
      )}
    </LoginFormFrame>
  );
}

const styles = StyleSheet.create({ types: { marginBottom: 20 } });
