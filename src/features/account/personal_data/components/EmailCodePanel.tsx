/*
 * Connects the code panel to the controller's e-mail verification; the resend link passes no
 * address, so the text typed in the row plays no part in it.
 */
import { useController } from "@/core/state/useController";
import { ProfileEditController } from "../ProfileEditController";
import { CodePanel } from "./CodePanel";
import { EmailResendCodeBlock } from "./EmailResendCodeBlock";

/** Takes the code that came by e-mail. */
export function EmailCodePanel() {
  const controller = useController(ProfileEditController);
  return (
    <CodePanel
      verification={controller.email}
      resend={<EmailResendCodeBlock onResend={() => controller.sendEmailCode()} />}
    />
  );
}
