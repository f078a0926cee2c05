/*
 * Runs the CPF check against a fake backend and a stubbed `fetch`, with a real form between them.
 * `openCheck` builds the lot and returns helpers that type a number, answer the two backend
 * requests and read a field. Timers are advanced by hand, so a test decides when the pause after
 * typing ends and when an answer arrives. The last two tables test the reading of a record and the
 * masking of a name on their own, without a controller.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { FakeBackend } from "~tests/FakeBackend";
import { CpfCheckController } from "./CpfCheckController";
import { readCpfInfo } from "./CpfInfo";
import { maskHolderName } from "./maskHolderName";

/**
 * Has correct check digits. A number without them would never be looked up.
 */
const cpf = "12345678909";
/**
 * The birth date is 1 January 1990, midnight UTC, in seconds. The empty city and the numeric house
 * number test that blanks are dropped and numbers become text.
 */
const record = {
  Name: "Ana Maria Lima",
  BirthDate: 631152000,
  Situation: "Regular",
  Address: { City: "", Town: "Rio", numero: 5 },
};

function openCheck(screening: JsonObject = {}, status = 200) {
  // The screening goes through `fetch`, not through the backend. A response's body can be read
  // only once, so a new one is made for every call.
  const fetch = vi.fn(async () => new Response(JSON.stringify(screening), { status }));
  vi.stubGlobal("fetch", fetch);
  const backend = new FakeBackend();
  const check = new CpfCheckController(backend);
  const field = (key: string, type = "string") => [{ type, keys: [key] }];
  const fields = [field("cpf", "cpf"), field("first_name"), field("last_name"), field("city")];
  const form = parseRegistrationForm([{ fields: [...fields, field("birth_date", "date")] }]);
  const [step] = form.steps;
  if (!step) throw new Error("The form has no step.");
  check.open(form);
  const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
  const type = async (text: string) => {
    form.find("cpf")?.setValue(text);
    await pass(300);
  };
  /** Answers both requests about a number. */
  const answer = async (exists: boolean, details: JsonObject = record) => {
    // The order matters: the record is requested only after the existence answer has been handled,
    // which the `pass` in between allows for. If the account exists, the second request is never
    // sent.
    backend.answer("CHECK_EXISTENCE_CLIENT", { details: { Exists: exists, MaskedEmail: "a**" } });
    await pass();
    backend.answer("VALIDATE_CPF_NUMBER", { details });
    await pass();
  };
  const read = (key: string) => {
    const found = form.find(key);
    return [found?.value, found?.canChange];
  };
  return { backend, check, form, step, type, answer, read, pass };
}

const titles = () => alertQueue.alerts.map(({ title }) => title);

afterEach(() => vi.unstubAllGlobals());

test("the record fills the form and goes with its number; what it lacks stays open", async () => {
  const { check, form, step, type, answer, read } = openCheck();
  form.find("city")?.setValue("Lima");
  await type(cpf);
  expect([check.isBusy(), check.letPass(step)]).toEqual([true, false]);
  await type(cpf);
  // Without a birth date and a city in the record, the first stays empty and the second keeps the
  // player's "Lima"; both can still be edited.
  await answer(false, { ...record, BirthDate: "", Address: {} });
  expect([check.isBusy(), check.isBlocking(), check.letPass(step)]).toEqual([false, false, true]);
  expect(["first_name", "last_name", "birth_date", "city"].map(read)).toEqual([
    ["Ana", false],
    ["Maria Lima", false],
    [undefined, true],
    ["Lima", true],
  ]);

  // Another number with correct check digits. The names of the first holder go at once and the
  // check is busy again, before any time has passed.
  form.find("cpf")?.setValue("22345678909");
  expect([read("first_name"), read("city"), check.isBusy()]).toEqual([
    [undefined, true],
    ["Lima", true],
    true,
  ]);
  check.dispose();
});

test("whoever has an account is led to it, and opens no second one", async () => {
  const { check, step, type, answer } = openCheck();
  await type(cpf);
  await answer(true);
  expect(titles()).toEqual(["REGISTRATION.EXISTED_ACCOUNT_ALERT.CPF.TITLE"]);
  expect(check.letPass(step)).toBe(false);
  check.dispose();
});

// Without the blacklist flag the details don't count, and the flag without details raises no
// alert. `pep` alone warns but lets the player through; `linked_sports` blocks them.
test.each<[JsonObject, string | undefined, boolean]>([
  [{ blacklist: false, blacklist_info: { fraudster: true } }, undefined, true],
  [{ blacklist: true }, undefined, true],
  [{ blacklist: true, blacklist_info: { pep: true } }, "REGISTRATION.ERRORS.CPF_MONITORING", true],
  [
    { blacklist: true, blacklist_info: { pep: true, linked_sports: true } },
    "REGISTRATION.ERRORS.CPF_BLOCKED",
    false,
  ],
])("the service says %j: %s", async (screening, alert, isAccepted) => {
  const { check, form, type, answer } = openCheck(screening);
  await type(cpf);
  await answer(false);
  expect(titles()).toEqual(alert ? [alert] : []);
  expect([check.isAccepted, check.isBlocking()]).toEqual([isAccepted, !isAccepted]);
  expect(form.find("cpf")?.isValid).toBe(isAccepted);
  check.dispose();
});

test("without the service nobody passes, but the button tries again", async () => {
  const { backend, check, step, type, answer } = openCheck({}, 404);
  await type(cpf);
  await answer(false);
  expect(titles()).toEqual(["REGISTRATION.ERRORS.CPF_NETWORK"]);
  // A failed check has no verdict, so it doesn't block: the button stays usable for another
  // attempt.
  expect([check.isAccepted, check.isBlocking()]).toEqual([false, false]);
  // Empties the list, so that the single request counted next is the one `letPass` has sent.
  backend.takeSent();
  expect([check.letPass(step), backend.sent.length]).toEqual([false, 1]);
  check.dispose();
});

// Seconds may come as text and be negative: "-86400" is the day before 1 January 1970. Text that
// isn't a number gives no date.
test.each([
  [record, "1990-01-01", "Rio", "5"],
  [{ BirthDate: "-86400", Address: { City: "A", Town: "B" } }, "1969-12-31", "A, B", undefined],
  [{ BirthDate: "soon" }, undefined, undefined, undefined],
])("the record %j is read", (details, birthDate, city, address) => {
  expect(readCpfInfo(details)).toMatchObject({ birthDate, city, address });
});

// The first name stays readable. "Lima" and "Maria" keep one letter at each end, "Cristiano" two,
// with one star per hidden letter.
test.each([
  ["Ana Maria Souza Lima", "Ana M***a S***a L**a"],
  ["Jo Cristiano", "Jo Cr*****no"],
  ["Ana", "Ana"],
])("%s is shown as %s", (name, shown) => expect(maskHolderName(name)).toBe(shown));
