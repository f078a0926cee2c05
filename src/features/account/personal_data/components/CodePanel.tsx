/*
 * Shows the entry of a verification code for whichever contact the given ContactVerification
 * handles. The verification decides when the panel opens, which contact is named and whether a
 * check is running; the digits typed so far live only in CodeEntry. The caller supplies the link
 * for another code, since e-mail and phone request it differently.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { VerificationCodeField } from "@/features/auth/components/VerificationCodeField";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { ContactVerification } from "../ContactVerification";

interface Props {
  readonly verification: ContactVerification;
  /** The link that requests another code. */
  readonly resend: ReactNode;
}

const textOf = (name: string, args?: Record<string, string>) =>
  translate(`PERSONAL_INFORMATION.EMAIL.VERIFICATION.${name}`, args);

/**
 * A panel to enter a verification code. It opens below the contact as soon as a code may have arrived.
 */
export function CodePanel({ verification, resend }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const takesCode = useNotifier(verification, (it) => it.takesCode);
  // Serves as the key of CodeEntry: when the count goes from 1 to 2, React mounts a new entry
  // whose code is empty again.
  const codesAsked = useNotifier(verification, (it) => it.codesAsked);
  return (
    <ExpandCollapse isOpen={takesCode}>
      <View style={[styles.panel, { backgroundColor }]}>
        {/* The key clears the field for each new code. */}
        <CodeEntry key={codesAsked} verification={verification} />
        {resend}
      </View>
    </ExpandCollapse>
  );
}

function CodeEntry({ verification }: Pick<Props, "verification">) {
  const [code, setCode] = useState("");
  const leftToRight = useLeftToRight();
  // Empty until the code is known to be sent, so the panel can be open without yet claiming that a
  // message went to the contact.
  const contact = useNotifier(verification, (it) => (it.isSent ? it.contact : ""));
  // Only the check of a code counts as loading here, not the request for a new one.
  const isLoading = useNotifier(verification, (it) => it.state === "codeVerificationLoading");
  return (
    <VerificationCodeField
      title={textOf("TITLE")}
      text={contact ? textOf("SENT_TO", { contact: leftToRight(contact) }) : undefined}
      hint={textOf("HINT")}
      value={code}
      // Some messages put spaces into the code.
      onChanged={(typed) => setCode(typed.replace(/\D/g, ""))}
      onVerify={(typed) => verification.verifyCode(typed)}
      buttonText={translate("SMS.CONFIRM_BTN")}
      isLoading={isLoading}
    />
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 8, paddingHorizontal: 8, paddingTop: 12, borderRadius: 5 },
});
