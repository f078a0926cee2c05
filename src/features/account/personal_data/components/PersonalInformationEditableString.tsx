/*
 * Edits a row as text and, for rows with an action, offers a button that sends the text at once
 * instead of with the whole profile. Typed text is cleaned to suit the keyboard and stored in the
 * form model, from which the field is drawn again. The action's channel picks the verification
 * whose state drives the button and the code panel below; an action without a channel is treated
 * as the saving of the Telegram id.
 */
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { hapticClick } from "@/core/platform/haptics";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PromptLine } from "@/features/auth/components/PromptLine";
import { SmsResendRow } from "@/features/auth/components/SmsResendRow";
import { TextLink } from "@/features/auth/components/TextLink";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { ProfileEditController } from "../ProfileEditController";
import { CodePanel } from "./CodePanel";
import type { RowProps } from "./PersonalInformationRowView";
import { useRowError } from "./useRowError";

/**
 * Spread into the text field as its props; the keys are the keyboard names that a row's editor can
 * ask for.
 */
const keyboards = {
  email: { inputMode: "email", autoComplete: "email", autoCapitalize: "none", autoCorrect: false },
  digits: { inputMode: "numeric", autoComplete: "tel" },
  code: { autoCapitalize: "characters", autoCorrect: false },
  none: {},
} as const;

/** Maximum length of a text, the same as in the registration. */
const longest = 85;

/**
 * Runs on each change, so it also covers pasted text. With "digits", "0049 170-1" becomes
 * "00491701" and then "491701". A lone "00" stays until a digit from 1 to 9 follows, so it can
 * still be typed.
 */
function clean(text: string, keyboard: keyof typeof keyboards): string {
  // The number starts with the country code, without the "00" before it.
  if (keyboard === "digits") return text.replace(/\D/g, "").replace(/^00(?=[1-9])/, "");
  // Keyboards add a space after an address that they suggest, and banks print account numbers in groups.
  return keyboard === "none" ? text : text.replace(/\s/g, "");
}

/** A row with a text field. Some have a save button of their own. */
export function PersonalInformationEditableString({ form, row }: RowProps) {
  const { action, editor } = row;
  const keyboard = editor?.keyboard ?? "none";
  const text = useNotifier(form, (it) => it.textOf(row));
  // Tells whether this row's own action is running: the code request of its channel, or else the
  // saving of the Telegram id.
  const isBusy = useController(ProfileEditController, (it) =>
    action?.channel ? it[action.channel].state === "codeSentLoading" : it.isSavingTelegramId,
  );
  // Once a code has been sent to the typed contact, the panel below has the link for another one.
  const isAwaited = useController(ProfileEditController, (it) => {
    // Compares with the trimmed text. Typing a different contact makes this false, which brings
    // the button back to send a code there.
    const verification = action?.channel && it[action.channel];
    return verification?.takesCode === true && verification.contact === text.trim();
  });
  const errorText = useRowError(form, row);
  const run = () => {
    // Validates this row alone, so mistakes elsewhere in the form don't stop a code from being
    // sent.
    if (isBusy || !form.validate([row])) return;
    hapticClick("light");
    Keyboard.dismiss();
    action?.run(text);
  };
  // An unverified contact can be sent as it stands; the Telegram id only once it differs from the
  // saved value, so "123" over a saved "123" shows no button.
  const canRun = !isAwaited && (action?.isEnabledWithoutEdit || text !== row.value);
  return (
    <View>
      <CustomTextField
        {...keyboards[keyboard]}
        label={translate(row.title)}
        labelTestID={`PersonalInformationEditableString_Title_${translate(row.title)}`}
        value={text}
        maxLength={longest}
        onChanged={(typed) => form.type(row, clean(typed, keyboard))}
        onSubmitted={action && run}
        isValid={errorText === undefined}
        errorText={errorText}
        below={
          action &&
          canRun && (
            <View style={styles.button}>
              <SmallButton text={translate(action.title)} isLoading={isBusy} onTap={run} />
            </View>
          )
        }
      />
      {action?.channel === "email" && <EmailCodePanel />}
      {action?.channel === "phone" && <PhoneCodePanel />}
    </View>
  );
}

function EmailCodePanel() {
  const controller = useController(ProfileEditController);
  return (
    <CodePanel
      verification={controller.email}
      resend={<EmailResendCodeBlock onResend={() => controller.sendEmailCode()} />}
    />
  );
}

const EmailResendCodeBlock = ({ onResend }: { readonly onResend: () => void }) => (
  <PromptLine
    text={translate("PERSONAL_INFORMATION.EMAIL.RESEND_CODE.TITLE")}
    style={styles.resend}
  >
    <TextLink
      weight={600}
      text={translate("PERSONAL_INFORMATION.EMAIL.RESEND_CODE.BUTTON")}
      onTap={onResend}
    />
  </PromptLine>
);

/**
 * The link goes through the controller and not straight to the verification, because sendPhoneCode
 * may have to send a key validation first.
 */
function PhoneCodePanel() {
  const controller = useController(ProfileEditController);
  return (
    <CodePanel
      verification={controller.phone}
      resend={<SmsResendRow receiver={{}} onResend={() => controller.sendPhoneCode()} />}
    />
  );
}

const styles = StyleSheet.create({
  button: { paddingTop: 8 },
  resend: { marginTop: 8 },
});
