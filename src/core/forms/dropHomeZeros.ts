import { registrationValues } from "@/core/brand/registrationValues";

/** A phone number behind its country's code, without the zeros that some countries have only at home. */
export const dropHomeZeros = (prefix: string, digits: string): string =>
  prefix === registrationValues.phoneCodeWithoutZeros ? digits.replace(/^0+/, "") : digits;
