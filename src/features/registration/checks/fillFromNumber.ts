import {
  cnpBirthDay,
  isCnp,
  isOfAge,
  isPesel,
  peselBirthDay,
  siteMinimumAge,
} from "@/core/forms/nationalNumbers";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { fillIn } from "./fillIn";

/** Personal numbers that contain the date of birth and the gender. */
const numbers = {
  cnp: {
    length: 13,
    isRight: isCnp,
    birthDay: cnpBirthDay,
    minimumAge: () => 18,
    /** Index of the digit that is odd for men. */
    genderDigit: 0,
  },
  pesel: {
    length: 11,
    isRight: isPesel,
    birthDay: peselBirthDay,
    minimumAge: siteMinimumAge,
    genderDigit: 9,
  },
};

export type PersonalNumberKind = keyof typeof numbers;

export const lengthOfNumber = (kind: PersonalNumberKind): number => numbers[kind].length;

/** Whether the number is valid, and its holder old enough to play. */
export function isPlayersNumber(kind: PersonalNumberKind, text: string): boolean {
  const { isRight, birthDay, minimumAge } = numbers[kind];
  return isRight(text) && isOfAge(birthDay(text), minimumAge());
}

/** Fills in gender and date of birth. Call it on each change of the number. */
export function fillFromNumber(form: RegistrationForm, kind: PersonalNumberKind, text: string) {
  const { length, birthDay, genderDigit } = numbers[kind];
  if (isPlayersNumber(kind, text)) {
    const gender = Number(text[genderDigit]) % 2 === 1 ? "M" : "F";
    fillIn(form, { gender, birth_date: birthDay(text) });
  } else if (text.length < length) {
    fillIn(form, { gender: undefined, birth_date: undefined });
  } else {
    // A complete but invalid number: the values that came from it, or were typed, may be wrong, too.
    for (const key of ["gender", "birth_date"]) form.find(key)?.setValue(undefined);
  }
}
