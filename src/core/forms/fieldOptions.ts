import { partnerConfig } from "@/core/backend/PartnerConfig";
import { selectableCurrencyCodes } from "@/core/session/selectableCurrencyCodes";
import { countryOptions, findDetectedCountry } from "./countryOptions";
import type { FieldOption } from "./FieldOption";
import type { AnyFieldSettings } from "./fieldEntries";

/** The options to choose from; empty for fields that are typed into. */
export function findOptions(settings: AnyFieldSettings): readonly FieldOption[] {
  if (settings.type === "country") return countryOptions(settings);
  if (settings.type === "currency") return currencyOptions();
  return "options" in settings ? settings.options : [];
}

function currencyOptions(): readonly FieldOption[] {
  const { regCurns } = partnerConfig();
  const codes = regCurns.length > 0 ? regCurns : selectableCurrencyCodes();
  return codes.map((code) => ({ value: code, trCode: code }));
}

/** The preselected option: the detected country, or the first option. */
export function findFirstChoice(settings: AnyFieldSettings, options: readonly FieldOption[]) {
  const detected = settings.type === "country" ? findDetectedCountry(options) : undefined;
  // For a photo of an identity document, its type is always preselected, since the scan needs one.
  const isDocumentType = settings.type === "fastRegistrationFr";
  const startsEmpty = !isDocumentType && "emptyInit" in settings && settings.emptyInit;
  return (detected ?? (startsEmpty ? undefined : options[0]))?.value;
}
