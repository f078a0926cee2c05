import { siteConfig } from "./siteConfig";

/** Whether players who have forgotten their password can help themselves. */
export function canResetPassword(): boolean {
  const { sms, email } = siteConfig().features.resetPassword;
  return sms || email;
}
