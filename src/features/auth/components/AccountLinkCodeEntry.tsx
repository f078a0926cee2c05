/*
 * Renders the step in which a code is requested by e-mail and typed in. The state lives in the
 * link controller: the component reads it through useNotifier, and sends taps and text back with
 * requestCode and setCode. Before setCode, everything but the digits is removed, so "12 34-5" is
 * passed on as 12345. What follows a finished entry is up to the parent, through onSubmitted.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { AppText } from "@/ui_kit/text/AppText";
import type { AccountLinkVerificationController } from "../account_link/AccountLinkVerificationController";

interface Props {
  readonly link: AccountLinkVerificationController;
  /**
   * False locks both the button and the field. The field is also locked while the controller is
   * loading, so the code can't be edited during a request.
   */
  readonly isEnabled?: boolean;
  /**
   * Takes no code: the parent finds it in the controller.
   */
  readonly onSubmitted?: () => void;
}

/** Lets the player request a code that is sent to their other account's e-mail address, and enter it. */
export function AccountLinkCodeEntry({ link, isEnabled = true, onSubmitted }: Props) {
  const code = useNotifier(link, ({ code }) => code);
  // Turns the button from a first request into a repeat, and shows the success text.
  const isCodeSent = useNotifier(link, ({ isCodeSent }) => isCodeSent);
  const isLoading = useNotifier(link, ({ isLoading }) => isLoading);
  // Only undefined counts as valid: an empty string would still mark the field as wrong.
  const errorText = useNotifier(link, ({ errorText }) => errorText);
  // May be empty; the line with the address is then left out.
  const contact = useNotifier(link, ({ account }) => account.contact);
  return (
    <View style={styles.column}>
      <View style={styles.text}>
        <AppText>{translate("UNIQUE_GAMING_ACCOUNT.EMAIL_VALIDATION_DESCRIPTION")}</AppText>
        {contact !== "" && (
          <AppText weight={600} testID="AccountLinkVerification_MaskedEmail">
            {contact}
          </AppText>
        )}
      </View>
      <CustomButton
        style="grey"
        text={translate(
          isCodeSent
            ? "PERSONAL_INFORMATION.EMAIL.RESEND_CODE.BUTTON"
            : "PERSONAL_INFORMATION.EMAIL.CUSTOM_SAVE.BUTTON.TITLE",
        )}
        isEnabled={isEnabled}
        isLoading={isLoading}
        onTap={() => link.requestCode()}
        testID="AccountLinkVerification_RequestCode"
      />
      <View>
        <CustomTextField
          label={translate("PERSONAL_INFORMATION.EMAIL.VERIFICATION.TITLE")}
          hint={translate("PERSONAL_INFORMATION.EMAIL.VERIFICATION.HINT")}
          value={code}
          // Some e-mails put spaces into the code.
          onChanged={(text) => link.setCode(text.replace(/\D/g, ""))}
          onSubmitted={onSubmitted}
          isEnabled={isEnabled && !isLoading}
          isValid={errorText === undefined}
          isCentred
          weight={600}
          maxLength={50}
          inputMode="numeric"
          autoComplete="one-time-code"
          returnKeyType="done"
          testID="AccountLinkVerification_Code"
        />
        <FieldError text={errorText} testID="AccountLinkVerification_Error" />
      </View>
      {isCodeSent && (
        <AppText size="small" color="successText" style={styles.text}>
          {translate("PERSONAL_INFORMATION.EMAIL.VERIFICATION.GET_CODE.SUCCESS.TITLE")}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  text: { gap: 4, paddingHorizontal: 8 },
});
