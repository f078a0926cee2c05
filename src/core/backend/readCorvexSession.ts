import { flag, group, integer, text } from "@/core/config/kinds";
import { reportError } from "@/core/diagnostics/reportError";
import type { CorvexSession } from "./CorvexSession";
import { isMap } from "./isMap";
import { defaultPartnerConfig, type PartnerConfig, readPartnerConfig } from "./PartnerConfig";
import type { Json, JsonMap } from "./protocol";

const read = group({
  sid: text(),
  recaptchaVersion: integer(),
  recaptchaEnabled: flag(),
  siteKey: text(),
});

export function readCorvexSession(data: JsonMap): CorvexSession {
  return {
    ...read(data, "session"),
    recaptchaActions: readRecaptchaActions(data.recaptcha_actions),
    partnerConfig: readRules(data.partner_config),
  };
}

function readRecaptchaActions(found: Json | undefined): readonly string[] {
  const actions: readonly Json[] = Array.isArray(found) ? found : [];
  return actions.filter((action): action is string => typeof action === "string" && action !== "");
}

/** One wrong value must not cost the player the session. */
function readRules(found: Json | undefined): PartnerConfig {
  if (!isMap(found)) return defaultPartnerConfig;
  try {
    return readPartnerConfig(found);
  } catch (error) {
    reportError(error, "partner configuration");
    return defaultPartnerConfig;
  }
}
