/*
 * Connects the general code panel to the profile controller's phone verification. The resend row
 * calls `sendPhoneCode` on that same controller.
 */
import { useController } from "@/core/state/useController";
import { SmsResendRow } from "@/features/auth/components/SmsResendRow";
import { ProfileEditController } from "../ProfileEditController";
import { CodePanel } from "./CodePanel";

/** Takes the code that came by SMS. */
export function PhoneCodePanel() {
  const controller = useController(ProfileEditController);
  return (
    <CodePanel
      verification={controller.phone}
      resend={<SmsResendRow receiver={{}} onResend={() => controller.sendPhoneCode()} />}
    />
  );
}
