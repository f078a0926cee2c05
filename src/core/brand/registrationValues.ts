import { loginValues } from "./loginValues";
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
  get maxPhoneDigits() {
    return pickForSkin(50, { nalvori_am: 9 });
  },

  /** What the players of some brands log in with; "localPhone" goes without the country's code. */
  get loginName() {
    return pickForSkin<"email" | "phone" | "localPhone">("email", {
      pellavo_ci: "phone",
      plandoviro: "phone",
      lumbrevo_ao: "localPhone",
    });
  },

  /** As what the backend takes that name; most of the time it sees by itself. */
  get loginType() {
    return pickForSkin<number | undefined>(undefined, {
      rivolo_br: 2,
      pellavo_ci: 3,
      plandoviro: 3,
    });
  },

  /** The phone number that is the username, too. */
  get usernameFromPhone() {
    return pickForSkin<"phone" | "localPhone" | undefined>(undefined, {
      plandoviro: "phone",
      lumbrevo_ao: "localPhone",
    });
  },

  /** The country's code that a local phone number leaves out. */
  get localPhoneCode() {
    return pickForSkin("", { lumbrevo_ao: "244" });
  },

  /** The terms to which new players agree. */
  get termsVersion() {
    return loginValues.nationalTermsVersion ?? 1.2;
  },

  /** The backend knows documents by numbers, and checks new players by SMS. */
  get numbersDocuments() {
    return pickForSkin(false, { nolbertiva_pl: true });
  },

  /** Where players are from, as long as nobody knows better. Most brands are at home in many countries. */
  get homeCountry() {
    return pickForSkin("", { nalvori_am: "AM" });
  },

  /** New players never have to prove their address before the first login. */
  get skipsAddressProof() {
    return pickForSkin(false, { plandoviro: true });
  },

  /** Somebody who is known already is told so before the account is asked for. */
  get namesToLookUp(): readonly ("phone" | "username")[] {
    return pickForSkin<readonly ("phone" | "username")[]>([], {
      rivolo_br: ["phone"],
      plandoviro: ["phone", "username"],
    });
  },

  /** How files may end in which players send their papers. */
  get documentExtensions(): readonly string[] {
    return pickForSkin<readonly string[]>(["jpg", "jpeg", "png", "pdf"], {
      rivolo_ro: ["jpg", "jpeg", "png", "gif", "pdf"],
      nolbertiva_pl: ["jpg", "jpeg", "png"],
    });
  },

  /** An e-mail address that another account has is told of while it's typed. */
  get looksUpEmail() {
    return pickForSkin(false, { plandoviro: true });
  },

  /** For a name or an address that another account has: the way back into that one is offered. */
  get offersOldAccount(): readonly ("DuplicateLogin" | "DuplicateEmail")[] {
    return pickForSkin<readonly ("DuplicateLogin" | "DuplicateEmail")[]>(["DuplicateEmail"], {
      rivolo_ro: ["DuplicateLogin", "DuplicateEmail"],
      nolbertiva_pl: ["DuplicateLogin"],
      lumbrevo_ao: [],
      plandoviro: [],
      torbelan_de: [],
    });
  },

  /** A name that another account has is told at the field of the e-mail address. */
  get marksTakenNameAtEmail() {
    return pickForSkin(false, { torbelan_de: true });
  },
};
