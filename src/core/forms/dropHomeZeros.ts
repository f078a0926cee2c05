import { registrationValues } from "@/core/brand/registrationValues";

/** Drops the leading zeros of a national number, which some countries don't use after their code. */
export const dropHomeZeros = (prefix: string, digits: string): string =>
  prefix === registrationValues.phoneCodeWithoutZeros ? digits.replace(/^0+/, "") : digits;
