/*
 * Collects a password and hands it to whoever opened the page, without checking whether it is
 * correct. The text lives in local state; the keyboard's done key and the confirm button both go
 * through `confirm`, which closes the page with it. Cancelling closes without a value, which is
 * how the opener can tell the two apart.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppText } from "@/ui_kit/text/AppText";

/** Asks for the password before a sensitive change. */
export function ConfirmPasswordPage({ close }: PageProps<"ConfirmPasswordPage">) {
  const [password, setPassword] = useState("");
  const confirm = () => {
    // The done key gets here even while the button is disabled, so an empty password is stopped
    // here as well. Spaces count as a password and are passed on untrimmed.
    if (password) close(password);
  };
  return (
    <FormPage title={translate("CONFIRM_PASSWORD.APP_BAR.TITLE")}>
      <AppText style={styles.text}>{translate("CONFIRM_PASSWORD.DESCRIPTION")}</AppText>
      <CustomTextField
        isPassword
        label={translate("CONFIRM_PASSWORD.TEXT_FIELD.LABEL")}
        hint={translate("CONFIRM_PASSWORD.TEXT_FIELD.HINT")}
        value={password}
        onChanged={setPassword}
        onSubmitted={confirm}
        maxLength={50}
        autoFocus
        autoComplete="current-password"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
      />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <CustomButton
            style="grey"
            text={translate("CONFIRM_PASSWORD.TEXT_FIELD.BUTTON.CANCEL")}
            onTap={() => close()}
          />
        </View>
        <View style={styles.button}>
          <CustomButton
            style="secondary"
            text={translate("CONFIRM_PASSWORD.TEXT_FIELD.BUTTON.CONFIRM")}
            isEnabled={password !== ""}
            onTap={confirm}
          />
        </View>
      </View>
    </FormPage>
  );
}

/**
 * Equal flex gives both buttons the same width, whatever the length of their texts.
 */
const styles = StyleSheet.create({
  text: { marginHorizontal: 8, marginBottom: 20 },
  buttons: { flexDirection: "row", gap: 8, marginTop: 20 },
  button: { flex: 1 },
});
