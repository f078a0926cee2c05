import { log } from "@/core/diagnostics/log";
import { isJsonObject } from "../parsing/isJsonObject";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { classifyCorvexMessage } from "./classifyCorvexMessage";
import { findFallbackSiteKey } from "./redaction/findFallbackSiteKey";
import { isCaptchaRelatedMessage } from "./redaction/isCaptchaRelatedMessage";
import { redactForLog } from "./redaction/redactForLog";

/**
 * The backend's error code for a command that it doesn't know. Players only read that something went
 * wrong, so the command is logged.
 */
const unknownCommand = 2;

/** Parses a message of the backend. Throws if it isn't a JSON object. */
export function readAnswer(text: string): CustomCorvexAnswer {
  const message: unknown = JSON.parse(text);
  if (!isJsonObject(message)) throw new TypeError("A message of the backend must be an object.");
  if (isCaptchaRelatedMessage(message)) {
    log("captcha", `Raw Corvex CAPTCHA-related response: ${JSON.stringify(redactForLog(message))}`);
  }
  const answer = classifyCorvexMessage(message);
  if (message.code === unknownCommand) {
    log("corvex", `The backend doesn't know the command "${answer.data.command ?? answer.rid}".`);
  }
  // Code 27 asks for a visible CAPTCHA. Its site key may be anywhere in the message.
  const siteKey = answer.errorCode === "27" ? findFallbackSiteKey(message) : undefined;
  if (!siteKey) return answer;
  return { ...answer, data: { ...answer.data, _captcha_fallback_site_key: siteKey } };
}
