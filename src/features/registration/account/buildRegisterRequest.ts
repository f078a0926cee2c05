/*
 * Builds the command that registers a player. Site-wide values are put down first, the form's
 * values go over them, and `adaptToBackend` then renames or replaces a few. `phoneAs` is shared
 * with the login that follows registration, so that both derive the same name from a phone number.
 */
import type { CorvexSession } from "@/core/backend/CorvexSession";
import { computeMHash } from "@/core/backend/mobileKey";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { registrationValues } from "@/core/brand/registrationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentCurrency } from "@/core/session/currentCurrency";

/** Opens an account. `values` are the form's, and what checks add to them. */
export const buildRegisterRequest = (
  values: JsonObject,
  session: CorvexSession | undefined,
  confirmationCode?: string,
): Command => {
  const { partner } = siteConfig();
  // Without a session this is falsy, so `m_hash` is left out and `session.sid` isn't read.
  const hasKey = partner.useRecaptchaKey.enabled && session?.recaptchaEnabled;
  // The order matters: `values` come last, so a form field such as `currency_name` wins over the
  // default above it.
  const userInfo = {
    terms_and_conditions_version: registrationValues.termsVersion,
    lang_code: languageCodeFor("short"),
    language: languageCodeFor("long"),
    siteId: partner.id,
    site_id: partner.id,
    currency_name: currentCurrency(),
    ...(hasKey && { m_hash: computeMHash(session.sid) }),
    ...(confirmationCode !== undefined && { confirmation_code: confirmationCode }),
    ...values,
  };
  return {
    command: "register_user",
    params: { user_info: adaptToBackend(userInfo) },
    rid: "REGISTRATION",
  };
};

/** Renames and reformats values that the backend expects differently. */
function adaptToBackend({ cpf, ...values }: JsonObject): JsonObject {
  const { numbersDocuments, usernameFromPhone } = registrationValues;
  const { phone, currency_name } = values;
  // The replacements follow `values` to override them: with `usernameFromPhone` set, a username
  // from the form is lost. `cpf` was taken out of `values` above, so it's sent only as
  // `personal_id`.
  return {
    ...values,
    currency_name: currency_name === "TUS" ? "USDT" : (currency_name ?? ""),
    ...(numbersDocuments && { doc_type: readWhole(values.doc_type) ?? 1 }),
    ...(usernameFromPhone && { username: phoneAs(usernameFromPhone, phone) }),
    ...(cpf !== undefined && { personal_id: cpf }),
  };
}

/**
 * "12" gives 12, but "", "1a" and anything that isn't a string give undefined, and `doc_type` then
 * becomes 1.
 */
const readWhole = (raw: Json | undefined) =>
  typeof raw === "string" && /^\d+$/.test(raw) ? Number(raw) : undefined;

/** A phone number as a username. */
export const phoneAs = (kind: "phone" | "localPhone", phone: Json | undefined): string => {
  // A missing phone number becomes an empty string, not the word "undefined".
  const whole = String(phone ?? "");
  return kind === "phone" ? whole : whole.replace(registrationValues.localPhoneCode, "");
};
