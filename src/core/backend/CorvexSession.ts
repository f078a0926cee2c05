import type { PartnerConfig } from "./PartnerConfig";

/** The session that the backend has opened for the app. */
export interface CorvexSession {
  /** Commands are tied to it: those of an ended session are never sent in the next. */
  readonly sid: string;
  readonly recaptchaVersion: number;
  readonly recaptchaEnabled: boolean;
  readonly siteKey: string;
  /** Names of the commands that must each carry a new CAPTCHA token. */
  readonly recaptchaActions: readonly string[];
  readonly partnerConfig: PartnerConfig;
}
