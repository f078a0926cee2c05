import { partnerConfig } from "@/core/backend/PartnerConfig";
import { selectableCurrencyCodes } from "@/core/session/selectableCurrencyCodes";
import { countryOptions, findDetectedCountry } from "./countryOptions";
import type { FieldOption } from "./FieldOption";
import type { AnyFieldSettings } from "./fieldEntries";

/** What the player can choose in a field; nothing where they type. */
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

/** What is chosen before the player has a say: where they seem to be, or what stands on top. */
export function findFirstChoice(settings: AnyFieldSettings, options: readonly FieldOption[]) {
  const detected = settings.type === "country" ? findDetectedCountry(options) : undefined;
  // A picture of a document always needs to be of some kind.
  const isPaper = settings.type === "fastRegistrationFr";
  const startsEmpty = !isPaper && "emptyInit" in settings && settings.emptyInit;
  return (detected ?? (startsEmpty ? undefined : options[0]))?.value;
}
