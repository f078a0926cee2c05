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

const keyboards = {
  email: { inputMode: "email", autoComplete: "email", autoCapitalize: "none", autoCorrect: false },
  digits: { inputMode: "numeric", autoComplete: "tel" },
  code: { autoCapitalize: "characters", autoCorrect: false },
  none: {},
} as const;

/** As the registration takes them. */
const longest = 85;

function clean(text: string, keyboard: keyof typeof keyboards): string {
  // The country's code comes first, without what is dialled before it.
  if (keyboard === "digits") return text.replace(/\D/g, "").replace(/^00(?=[1-9])/, "");
  // Keyboards add a blank to an address that they suggest, and banks print their numbers in groups.
  return keyboard === "none" ? text : text.replace(/\s/g, "");
}

/** A row that the player types. Some are saved by a button of their own. */
export function PersonalInformationEditableString({ form, row }: RowProps) {
  const { action, editor } = row;
  const keyboard = editor?.keyboard ?? "none";
  const text = useNotifier(form, (it) => it.textOf(row));
  const isBusy = useController(ProfileEditController, (it) =>
    action?.channel ? it[action.channel].state === "codeSentLoading" : it.isSavingTelegramId,
  );
  // Once a code is on its way there, the panel below leads to another one.
  const isAwaited = useController(ProfileEditController, (it) => {
    const verification = action?.channel && it[action.channel];
    return verification?.takesCode === true && verification.contact === text.trim();
  });
  const errorText = useRowError(form, row);
  const run = () => {
    if (isBusy || !form.validate([row])) return;
    hapticClick("light");
    Keyboard.dismiss();
    action?.run(text);
  };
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

/** Takes the code that came by e-mail. */
function EmailCodePanel() {
  const controller = useController(ProfileEditController);
  return (
    <CodePanel
      verification={controller.email}
      resend={<EmailResendCodeBlock onResend={() => controller.sendEmailCode()} />}
    />
  );
}

/** The way to another code by e-mail. */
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

/** Takes the code that came by SMS. */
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
