import type { Command, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../../parsing/isJsonObject";

/** Commands that a session may list under another name than their own. */
const otherNames = new Map([
  ["register_user", "register"],
  ["send_sms_to_phone_number", "send_sms"],
]);

/** The action name for this command if the session requires a CAPTCHA for it, else `undefined`. */
export function findProtectedAction(command: string, listed: readonly string[]) {
  return [otherNames.get(command), command].find((name) => name && listed.includes(name));
}

/** Adds the token where the backend expects it. */
export function addCaptchaToken(command: Command, token: string): Command {
  const params = command.params ?? {};
  const proof = { g_recaptcha_response: token };
  if (command.command !== "register_user") {
    return { ...command, params: { ...params, ...proof } };
  }
  const userInfo: JsonObject = isJsonObject(params.user_info) ? params.user_info : {};
  return { ...command, params: { ...params, user_info: { ...userInfo, ...proof } } };
}
