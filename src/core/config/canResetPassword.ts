import { siteConfig } from "./siteConfig";

/** Whether players can reset a forgotten password by SMS or e-mail. */
export function canResetPassword(): boolean {
  const { sms, email } = siteConfig().features.resetPassword;
  return sms || email;
}
