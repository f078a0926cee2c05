import type { PartnerConfig } from "./PartnerConfig";

/** What the backend says of the session that it opened for us. */
export interface CorvexSession {
  /** Commands are tied to it: those of an ended session are never sent in the next. */
  readonly sid: string;
  readonly recaptchaVersion: number;
  readonly recaptchaEnabled: boolean;
  readonly siteKey: string;
  /** The commands that need a proof of their own that a person sends them. */
  readonly recaptchaActions: readonly string[];
  readonly partnerConfig: PartnerConfig;
}
