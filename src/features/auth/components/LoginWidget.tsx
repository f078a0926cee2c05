/*
 * Puts the username field into `LoginFormFrame` and connects both to one form state from
 * `useLoginForm`. Saved credentials are filled into that state, and submitting goes through it
 * too. `inDrawer` tells the menu's form from that of the login page, in the events, the test ids
 * and the link for a forgotten username.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { LoginFormFrame } from "./LoginFormFrame";
import { TextLink } from "./TextLink";
import { useLoginForm, useSavedCredentials } from "./useLoginForm";

interface Props {
  readonly inDrawer: boolean;
}

/** The login form with a username, for brands without `CountryCodeLoginWidget`. */
export function LoginWidget({ inDrawer }: Props) {
  const form = useLoginForm(inDrawer ? "_menu" : "", inDrawer);
  // The username goes in like typed text, but the password has a method of its own, which lets the
  // form tell a saved password from a typed one.
  useSavedCredentials(form, ({ username, password }) => {
    form.setText("login", username);
    form.fillInPassword(password);
  });
  // Prefix of the test ids: the username field is "LoginWidget_CustomTextField_EMAIL" in the menu
  // and "LoginPage_CustomTextField_EMAIL" on the page.
  const name = inDrawer ? "LoginWidget" : "LoginPage";

  return (
    <LoginFormFrame form={form} onSubmit={() => form.submit()} contact={form.login} name={name}>
      <CustomTextField
        {...form.bind("login")}
        label={translate("LOGIN.INPUTS.EMAIL")}
        hint={translate("HINTS.EMAIL")}
        errorText={translate("LOGIN.EMAIL_ERRORS.REQUIRED")}
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitted={() => form.focus("password")}
        testID={`${name}_CustomTextField_EMAIL`}
      />
      {!inDrawer && siteConfig().features.forgotUsername && (
        <View style={styles.link}>
          <TextLink
            text={translate("LOGIN.BUTTONS.REMIND_USERNAME")}
            onTap={() => openPage("RemindUsernamePage")}
          />
        </View>
      )}
    </LoginFormFrame>
  );
}

const styles = StyleSheet.create({
  link: { alignItems: "flex-end", marginTop: 12, marginHorizontal: 8 },
});
