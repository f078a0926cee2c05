import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { isEmailAddress } from "@/core/forms/isEmailAddress";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** The text typed on the previous page. It may not be an e-mail address. */
  readonly contact?: string;
  /** Tells what will be sent, such as a new password. */
  readonly title: string;
  readonly label: string;
  readonly hint: string;
  readonly errorText: string;
  readonly buttonText: string;
  readonly isLoading: boolean;
  readonly onTyped?: () => void;
  /** Called on each tap on the button, even if the address is invalid. */
  readonly onTap?: () => void;
  /** Called with a valid address, and a function that clears the field. */
  readonly onSend: (email: string, clear: () => void) => void;
  readonly titleTestID?: string;
}

/** Asks for the e-mail address of an account, to send something to it. */
export function EmailRecoveryForm(props: Props) {
  const { title, label, hint, errorText, buttonText, isLoading, onTyped, onTap, onSend } = props;
  const { contact = "" } = props;
  const [email, setEmail] = useState(isEmailAddress(contact) ? contact : "");
  const [isValid, setValid] = useState(true);
  const canSend = email !== "" && isValid;
  const change = (text: string) => {
    setEmail(text);
    setValid(true);
  };
  const send = () => {
    if (!canSend || isLoading) return;
    onTap?.();
    // Some keyboards add a space after an e-mail address.
    const address = email.trim();
    if (!isEmailAddress(address)) return setValid(false);
    Keyboard.dismiss();
    onSend(address, () => change(""));
  };
  return (
    <View style={styles.form}>
      <AppText size="title" weight={500} style={styles.title} testID={props.titleTestID}>
        {title}
      </AppText>
      <CustomTextField
        label={label}
        hint={hint}
        errorText={errorText}
        isValid={isValid}
        value={email}
        onChanged={(text) => {
          onTyped?.();
          change(text);
        }}
        onSubmitted={send}
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="send"
        submitBehavior="submit"
      />
      <CustomButton
        style="secondary"
        text={buttonText}
        isEnabled={canSend}
        isLoading={isLoading}
        onTap={send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  title: { paddingHorizontal: 8 },
});
