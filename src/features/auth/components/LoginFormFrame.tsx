/*
 * Lays out what the login forms share around the username field that each passes in as `children`.
 * The texts, the focus and the completeness live in the `form` object of the caller, while
 * "remember me" and the progress of a login come from the session controller. The frame doesn't
 * log in by itself: both the button and the Enter key of the password field call `onSubmit`.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { canResetPassword } from "@/core/config/canResetPassword";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { keepsSecrets } from "@/core/platform/keepsSecrets";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { UserSessionController } from "../UserSessionController";
import { TextLink } from "./TextLink";
import { isLoginUnderWay, type LoginFormState } from "./useLoginForm";

interface Props {
  readonly form: LoginFormState;
  /**
   * Called by the button only when the form is complete, but by the Enter key of the password
   * field in any case. It can therefore run while fields are still empty.
   */
  readonly onSubmit: () => void;
  /** The e-mail address or phone number that the player has typed, if any: see `ForgotPasswordPage`. */
  readonly contact: string;
  /** The field for the username. */
  readonly children: ReactNode;
  /** Prefix of the test ids. */
  readonly name: "LoginPage" | "LoginWidget";
}

/** The common part of all login forms: password, "remember me" and the button. */
export function LoginFormFrame({ form, onSubmit, contact, children, name }: Props) {
  // The controller itself is needed to change "remember me". The two calls below pick single
  // values to draw.
  const session = useController(UserSessionController);
  const rememberMe = useController(UserSessionController, ({ rememberMe }) => rememberMe);
  // `isLoginUnderWay` is defined next to the form's hook, so that the forms agree on what counts
  // as a login in progress. Here it only sets the button's loading state.
  const isLoading = useController(UserSessionController, isLoginUnderWay);
  const openForgotPassword = () => {
    logAnalyticsEvent("login_restore_pass_form");
    // Hands over what has been typed so far, so that the player needn't type it again on the next
    // page.
    openPage("ForgotPasswordPage", { contact });
  };

  // The checkbox needs both a platform that keeps secrets and a site that doesn't hide it, and the
  // link depends on `canResetPassword`. The row itself is drawn even if both are missing, and its
  // minimum height keeps the button at a distance from the password. The button's test id changes
  // with its state, for example from "LoginPage_CustomButton_LOGIN_(isEnabled=false)" to the same
  // with "true", so a test that looks for it also checks whether it's enabled.
  return (
    <View>
      {children}
      <View style={styles.password}>
        <CustomTextField
          {...form.bind("password")}
          isPassword
          isSecret={form.isPasswordSaved}
          label={translate("LOGIN.INPUTS.PASSWORD")}
          hint={translate("HINTS.PASSWORD")}
          errorText={translate("LOGIN.PASSWORD_ERRORS.REQUIRED")}
          autoComplete="current-password"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          submitBehavior="submit"
          onSubmitted={onSubmit}
          testID={`${name}_CustomTextField_PASSWORD`}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.remember}>
          {keepsSecrets && !siteConfig().login.rememberMe.hide && (
            <CustomCheckBox
              isSelected={rememberMe}
              onChanged={(next) => session.setRememberMe(next)}
              label={translate("LOGIN.BUTTONS.REMEMBER_ME")}
            />
          )}
        </View>
        {canResetPassword() && (
          <TextLink
            text={translate("LOGIN.BUTTONS.FORGOT_PASSWORD")}
            onTap={openForgotPassword}
            testID={`${name}_Text_FORGOT_PASSWORD`}
          />
        )}
      </View>
      <CustomButton
        style="secondary"
        text={translate("LOGIN.BUTTONS.LOGIN")}
        isEnabled={form.isComplete}
        isLoading={isLoading}
        onTap={onSubmit}
        testID={`${name}_CustomButton_LOGIN_(isEnabled=${form.isComplete})`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  password: { marginTop: 20 },
  row: {
    minHeight: 44,
    flexDirection: "row",
    // With large text on a small phone, the checkbox and the link each take a line of their own.
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "flex-end",
    columnGap: 4,
    rowGap: 12,
    paddingVertical: 8,
    marginVertical: 8,
    marginHorizontal: 8,
  },
  remember: { flexGrow: 1, alignItems: "flex-start" },
});
