import { partnerConfig } from "@/core/backend/PartnerConfig";
import { phoneCodeTable } from "./phoneCodeTable";
import type { RegistrationForm } from "./RegistrationForm";

/** The code for registration in the partner's `smsRestrictions`. */
const registration = 1;

/** Whether the phone number has to be confirmed with an SMS code before the account is opened. */
export function smsVerificationApplies(form: RegistrationForm): boolean {
  const { countryRestrictionType, countryRestrictions, smsRestrictions } = partnerConfig();
  if (countryRestrictionType === "unknown") return smsRestrictions.includes(registration);
  const country = String(form.find("country_code")?.value ?? "");
  const ids = Object.hasOwn(phoneCodeTable, country) ? phoneCodeTable[country]!.ids : [];
  const isListed = ids.some((id) => countryRestrictions.includes(id));
  return isListed === (countryRestrictionType === "inclusive");
}
