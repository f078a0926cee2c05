import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when players open an account. */
export const registrationValues = {
  /** Passwords may have letters of any language. */
  get allowsAnyPasswordSign() {
    return pickForSkin(false, { rustevolan_ua: true });
  },

  /** The country's code whose numbers have a zero in front only at home. */
  get phoneCodeWithoutZeros() {
    return pickForSkin<string | undefined>(undefined, { nalvori_am: "+374" });
  },

  /** The digits that a phone number may have after its country's code. */
  get mostPhoneDigits() {
    return pickForSkin(50, { nalvori_am: 9 });
  },
};
