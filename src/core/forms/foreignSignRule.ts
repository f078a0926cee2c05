import { registrationValues } from "@/core/brand/registrationValues";
import type { FieldValidator } from "./FieldValidator";

/** Refuses characters that only some keyboards have: players would lock themselves out. */
export const foreignSignRule: FieldValidator = {
  check(password) {
    if (registrationValues.allowsAnyPasswordSign || isAscii(String(password))) return undefined;
    return { key: "REGISTRATION.VALIDATORS.PASSWORD_FOREIGN_SIGN" };
  },
};

const isAscii = (text: string) => [...text].every((sign) => sign < "\u0080");
