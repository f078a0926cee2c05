/*
 * Shows a question with a link to request another code; it keeps no state and leaves the request,
 * and any limit on repeating it, to onResend.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { PromptLine } from "@/features/auth/components/PromptLine";
import { TextLink } from "@/features/auth/components/TextLink";

/** The way to another code by e-mail. */
export const EmailResendCodeBlock = ({ onResend }: { readonly onResend: () => void }) => (
  <PromptLine text={translate("PERSONAL_INFORMATION.EMAIL.RESEND_CODE.TITLE")} style={styles.line}>
    <TextLink
      weight={600}
      text={translate("PERSONAL_INFORMATION.EMAIL.RESEND_CODE.BUTTON")}
      onTap={onResend}
    />
  </PromptLine>
);

const styles = StyleSheet.create({ line: { marginTop: 8 } });
