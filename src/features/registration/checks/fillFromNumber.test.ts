/*
 * Checks how a personal number sets gender and date of birth on a parsed form, and when it takes
 * them back. The table tries single numbers on a fresh form. The last test makes a series of edits
 * on one form, so its expectations depend on the calls before them.
 */
import { expect, test, vi } from "vitest";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { fillFromNumber, type PersonalNumberKind } from "./fillFromNumber";

function openForm() {
  const form = parseRegistrationForm([
    {
      fields: [
        [{ type: "date", keys: ["birth_date"] }],
        [{ type: "dropDown", keys: ["gender"], values: [{ value: "F" }, { value: "M" }] }],
      ],
    },
  ]);
  const read = () => ["gender", "birth_date"].map((key) => form.find(key)?.value);
  return { form, read };
}

// The expected gender follows one digit, at index 0 of a CNP and index 9 of a PESEL: 90010112349
// has a 4 there, which is even and gives F.
test.each<[PersonalNumberKind, string, string | undefined, string | undefined]>([
  ["cnp", "1900101410011", "M", "1990-01-01"],
  ["cnp", "2900630410021", "F", "1990-06-30"],
  // Born in 2010: still a child. One who is 18 tomorrow, and one who is 18 today.
  ["cnp", "5100101410016", undefined, undefined],
  ["cnp", "5080316410011", undefined, undefined],
  ["cnp", "5080315410019", "M", "2008-03-15"],
  ["pesel", "90010112349", "F", "1990-01-01"],
  ["pesel", "02220112356", "M", "2002-02-01"],
  ["pesel", "02220112357", undefined, undefined],
])("the %s %s tells %s and %s", (kind, number, gender, birthDay) => {
  // Month 2 is March, so the clock stands at 15 March 2026 and the ages don't shift with the real
  // date.
  vi.setSystemTime(new Date(2026, 2, 15));
  const { form, read } = openForm();
  fillFromNumber(form, kind, number);
  expect(read()).toEqual([gender, birthDay]);
});

test("a half-typed number takes back what a number has told, and nothing else", () => {
  const { form, read } = openForm();
  form.find("gender")?.setValue("F");
  form.find("birth_date")?.setValue("1980-05-05");
  fillFromNumber(form, "cnp", "190");
  expect(read()).toEqual(["F", "1980-05-05"]);
  fillFromNumber(form, "cnp", "1900101410011");
  form.find("birth_date")?.setValue("1990-01-02");
  // With 12 of 13 digits, the gender is still the filled-in one and goes, while the date was
  // retyped and stays.
  fillFromNumber(form, "cnp", "190010141001");
  expect(read()).toEqual([undefined, "1990-01-02"]);
  fillFromNumber(form, "cnp", "1900101410012");
  expect(read()).toEqual([undefined, undefined]);
});
