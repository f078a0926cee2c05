import { partnerConfig } from "@/core/backend/PartnerConfig";
import { loginValues } from "@/core/brand/loginValues";
import { tokenCurrency } from "./tokenCurrency";

/** The currencies that a new account can have. Without any, nobody can open one. */
export function selectableCurrencyCodes(): readonly string[] {
  // A new account can't be in the site's own token.
  const left = partnerConfig().supportedCurrencies.filter(
    (code) => !code.startsWith(tokenCurrency),
  );
  return loginValues.hasHryvniaAccounts ? left : left.filter((code) => !code.startsWith("UAH"));
}
