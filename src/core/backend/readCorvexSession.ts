/*
 * Turns the data of a session answer into the session that the app works with. Plain values go
 * through a lenient schema, while the partner's rules and the CAPTCHA actions have readers of
 * their own.
 */
import { isJsonObject } from "../parsing/isJsonObject";
import { listOf } from "../parsing/listOf";
import { readLenient } from "../parsing/readLenient";
import { boolean, integer, text } from "../parsing/schemas";
import type { CorvexSession } from "./CorvexSession";
import { defaultPartnerConfig, readPartnerConfig } from "./PartnerConfig";
import type { Json, JsonObject } from "./protocol";

const session = {
  sid: text(),
  recaptchaVersion: integer(),
  recaptchaEnabled: boolean(),
  siteKey: text(),
};

/** An invalid value gets its default, since the app can't work without a session. */
export function readCorvexSession(data: JsonObject): CorvexSession {
  // Anything but an object, such as a missing value, gives the default rules.
  const rules = data.partner_config;
  return {
    ...readLenient(session, data, "session"),
    recaptchaActions: readRecaptchaActions(data.recaptcha_actions),
    partnerConfig: isJsonObject(rules) ? readPartnerConfig(rules) : defaultPartnerConfig,
  };
}

/**
 * Drops unusable entries and keeps the rest: ["login", "", 3] becomes ["login"].
 */
const readRecaptchaActions = (raw: Json | undefined): readonly string[] =>
  listOf(raw).filter((action): action is string => typeof action === "string" && action !== "");
