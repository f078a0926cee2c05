import { isMap } from "../parsing/isMap";
import { flag, integer, text } from "../parsing/kinds";
import { listOf } from "../parsing/listOf";
import { readEach } from "../parsing/readEach";
import type { CorvexSession } from "./CorvexSession";
import { defaultPartnerConfig, readPartnerConfig } from "./PartnerConfig";
import type { Json, JsonMap } from "./protocol";

const session = {
  sid: text(),
  recaptchaVersion: integer(),
  recaptchaEnabled: flag(),
  siteKey: text(),
};

/** Without a session nothing works, so whatever can be read of it has to do. */
export function readCorvexSession(data: JsonMap): CorvexSession {
  const rules = data.partner_config;
  return {
    ...readEach(session, data, "session"),
    recaptchaActions: readRecaptchaActions(data.recaptcha_actions),
    partnerConfig: isMap(rules) ? readPartnerConfig(rules) : defaultPartnerConfig,
  };
}

const readRecaptchaActions = (found: Json | undefined): readonly string[] =>
  listOf(found).filter((action): action is string => typeof action === "string" && action !== "");
