/*
 * Asks for phone number and password and hands both to the controller, which requests the
 * username. The page keeps the typed text and at most one field marked as missing, while the
 * loading state comes from the controller. The button and the keyboard's last key share one send
 * function, which checks the fields again.
 */
import { useRef, useState } from "react";
import { Keyboard, StyleSheet, type TextInput, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppText } from "@/ui_kit/text/AppText";
import { RemindUsernameController } from "../recovery/RemindUsernameController";

/** For players who have forgotten their username, but not their password. */
export function RemindUsernamePage() {
  const recovery = useController(RemindUsernameController);
  const isLoading = useController(RemindUsernameController, ({ isLoading }) => isLoading);
  const [typed, setTyped] = useState({ phone: "", password: "" });
  // The one field that shows its error, or undefined for none.
  const [missing, setMissing] = useState<keyof typeof typed>();
  const inputs = { phone: useRef<TextInput>(null), password: useRef<TextInput>(null) };
  // Builds the props that both fields have in common, so that text, error mark and focus follow
  // the same key.
  const bind = (field: keyof typeof typed) => ({
    ref: inputs[field],
    value: typed[field],
    isValid: missing !== field,
    onChanged(text: string) {
      // Builds on the latest state, so that two changes in quick succession, as when both fields
      // are filled in automatically, don't overwrite each other.
      setTyped((now) => ({ ...now, [field]: text }));
      // Typing removes the mark from this field only; a mark on the other one stays.
      setMissing((now) => (now === field ? undefined : now));
    },
  });
  const send = () => {
    // The button is disabled while a field is empty, but the keyboard's key on the password field
    // still gets here. If both are empty, the phone comes first. A space counts as filled in.
    const empty = (["phone", "password"] as const).find((field) => typed[field] === "");
    // Also clears an old mark when nothing is missing.
    setMissing(empty);
    if (empty) return inputs[empty].current?.focus();
    Keyboard.dismiss();
    // The password goes first, unlike the order on the screen. Both are strings, so the compiler
    // wouldn't notice a swap.
    recovery.send(typed.password, typed.phone);
  };
  return (
    <FormPage title={translate("REMIND_USERNAME_TEXT_TITLE")}>
      <View style={styles.form}>
        <AppText size="title" weight={500} style={styles.title}>
          {translate("REMIND_USERNAME_TEXT_HEADER")}
        </AppText>
        <CustomTextField
          {...bind("phone")}
          label={translate("REMIND_USERNAME_INPUTS_PHONE")}
          errorText={translate("REMIND_USERNAME_PHONE_ERRORS_REQUIRED")}
          inputMode="tel"
          autoComplete="tel"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitted={() => inputs.password.current?.focus()}
        />
        <CustomTextField
          {...bind("password")}
          isPassword
          label={translate("REMIND_USERNAME_INPUTS_PASSWORD")}
          errorText={translate("REMIND_USERNAME_PASSWORD_ERRORS_REQUIRED")}
          autoComplete="current-password"
          returnKeyType="done"
          submitBehavior="submit"
          onSubmitted={send}
        />
        <CustomButton
          style="secondary"
          text={translate("REMIND_USERNAME_BUTTON_CONFIRM")}
          isEnabled={typed.phone !== "" && typed.password !== ""}
          isLoading={isLoading}
          onTap={send}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  title: { paddingHorizontal: 8 },
});
