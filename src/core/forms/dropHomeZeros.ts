import { registrationValues } from "@/core/brand/registrationValues";

/**
 * Drops the leading zeros of a national number, if the brand's players don't dial them after this
 * country code.
 */
export const dropHomeZeros = (prefix: string, digits: string): string =>
  prefix === registrationValues.phoneCodeWithoutZeros ? digits.replace(/^0+/, "") : digits;
