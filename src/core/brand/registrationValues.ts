import { loginValues } from "./loginValues";
import { pickForSkin } from "./pickForSkin";

/** What differs between brands when players register. */
export const registrationValues = {
  /** Passwords may have letters of any language. */
  get allowsAnyPasswordSign() {
    return pickForSkin(false, { rustevolan_ua: true });
  },

  /** The country code after which a phone number loses its leading zeros. */
  get phoneCodeWithoutZeros() {
    return pickForSkin<string | undefined>(undefined, { nalvori_am: "+374" });
  },

  /** The most digits that a phone number may have after its country code. */
  get maxPhoneDigits() {
    return pickForSkin(50, { nalvori_am: 9 });
  },

  /**
   * The login name with which a new player is logged in after the registration. "localPhone" is a phone
   * number without the country code.
   */
  get loginName() {
    return pickForSkin<"email" | "phone" | "localPhone">("email", {
      pellavo_ci: "phone",
      plandoviro: "phone",
      lumbrevo_ao: "localPhone",
    });
  },

  /** The backend's number for that type of login name. Mostly it detects the type by itself. */
  get loginType() {
    return pickForSkin<number | undefined>(undefined, {
      rivolo_br: 2,
      pellavo_ci: 3,
      plandoviro: 3,
    });
  },

  /** The phone number that is also the username. "localPhone" is one without the country code. */
  get usernameFromPhone() {
    return pickForSkin<"phone" | "localPhone" | undefined>(undefined, {
      plandoviro: "phone",
      lumbrevo_ao: "localPhone",
    });
  },

  /** The country code that "localPhone" leaves out. */
  get localPhoneCode() {
    return pickForSkin("", { lumbrevo_ao: "244" });
  },

  /** The terms to which new players agree. */
  get termsVersion() {
    return loginValues.nationalTermsVersion ?? 1.2;
  },

  /**
   * Registration sends the type of the identity document as a number, and verifies new players by SMS,
   * not by e-mail.
   */
  get numbersDocuments() {
    return pickForSkin(false, { nolbertiva_pl: true });
  },

  /** The country selected by default; empty for brands in many countries. */
  get homeCountry() {
    return pickForSkin("", { nalvori_am: "AM" });
  },

  /** New players never have to prove their address before the first login. */
  get skipsAddressProof() {
    return pickForSkin(false, { plandoviro: true });
  },

  /** Fields by which the form looks for an existing account before its next step. */
  get namesToLookUp(): readonly ("phone" | "username")[] {
    return pickForSkin<readonly ("phone" | "username")[]>([], {
      rivolo_br: ["phone"],
      plandoviro: ["phone", "username"],
    });
  },

  /** Allowed extensions of uploaded documents. */
  get documentExtensions(): readonly string[] {
    return pickForSkin<readonly string[]>(["jpg", "jpeg", "png", "pdf"], {
      rivolo_ro: ["jpg", "jpeg", "png", "gif", "pdf"],
      nolbertiva_pl: ["jpg", "jpeg", "png"],
    });
  },

  /** Checks while typing whether another account has the e-mail address. */
  get looksUpEmail() {
    return pickForSkin(false, { plandoviro: true });
  },

  /** Errors after which players are offered the way back to the account that they already have. */
  get offersOldAccount(): readonly ("DuplicateLogin" | "DuplicateEmail")[] {
    return pickForSkin<readonly ("DuplicateLogin" | "DuplicateEmail")[]>(["DuplicateEmail"], {
      rivolo_ro: ["DuplicateLogin", "DuplicateEmail"],
      nolbertiva_pl: ["DuplicateLogin"],
      lumbrevo_ao: [],
      plandoviro: [],
      torbelan_de: [],
    });
  },

  /** Shows the error for a taken username at the e-mail field. */
  get marksTakenNameAtEmail() {
    return pickForSkin(false, { torbelan_de: true });
  },
};
