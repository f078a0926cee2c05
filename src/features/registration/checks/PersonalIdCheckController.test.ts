/*
 * Tests the check of a personal number from typing to the refusal of a finished registration. The
 * form has two steps because the rules differ: the first asks for the number, the last sends it
 * and may need a code. `type` returns the requests that the typing has caused and clears them, so
 * each expectation sees only its own.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { AccountLinkVerificationController } from "@/features/auth/account_link/AccountLinkVerificationController";
import { FakeBackend } from "~tests/FakeBackend";
import { watchPages } from "~tests/watchPages";
import { PersonalIdCheckController } from "./PersonalIdCheckController";

/**
 * A Romanian personal number: after the first digit come year, month and day, here 90-01-01, and
 * the last digit is a check digit.
 */
const cnp = "1900101410011";
const duplicate = { HasError: true, details: [{ Key: "DuplicatePersonalId" }] };
/**
 * The blanks around the address are there on purpose: the sheet is expected to get it without
 * them.
 */
const elsewhere = { details: [{ Key: "EmailValidation", checkEmail: " a***@post.test " }] };

function openCheck() {
  // Without this feature the controller takes no field from the form, and every step would pass.
  setSiteConfigJson({ features: { unique_gaming_account: { enabled: true } } });
  const backend = new FakeBackend();
  const check = new PersonalIdCheckController(
    backend,
    () => new AccountLinkVerificationController(backend),
  );
  const form = parseRegistrationForm([
    { fields: [[{ type: "cnp", keys: ["personal_id"] }]] },
    { fields: [[{ type: "string", keys: ["city"] }]] },
  ]);
  check.open(form);
  const [first, last] = form.steps;
  if (!first || !last) throw new Error("The form has no steps.");
  const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
  const type = async (text: string) => {
    form.find("personal_id")?.setValue(text);
    await pass(300);
    return backend.takeSent();
  };
  const answer = async (data: JsonObject) => {
    backend.answer("registration_check_personal_id", data);
    await pass();
  };
  return { backend, check, form, first, last, pass, type, answer };
}

test("only a number that can be right is asked about, and the button waits for it", async () => {
  const { check, first, last, type, answer } = openCheck();
  // Starts with 0, and the next number has 13 for a month. Neither reaches the backend.
  expect(await type("0900101410011")).toEqual([]);
  expect(await type("1901301410011")).toEqual([]);
  expect(await type(cnp)).toMatchObject([{ params: { personal_id: cnp } }]);
  expect([check.isBusy(first), check.letPass(first)]).toEqual([true, false]);
  await type(cnp);
  await answer({ HasError: false });
  expect([check.isBusy(first), check.letPass(first), check.letPass(last)]).toEqual([
    false,
    true,
    true,
  ]);
  check.dispose();
});

// Only a duplicate blocks the button. A conflict without an e-mail address and an unsuccessful
// result are refused with the default text, and the button can be pressed again.
test.each<[JsonObject, string, boolean]>([
  [duplicate, "UNIQUE_GAMING_ACCOUNT.DUPLICATE_PERSONAL_ID", true],
  [{ details: [{ Key: "EmailValidation" }] }, "CORVEX_ERRORS.DEFAULT", false],
  [{ result: 7 }, "CORVEX_ERRORS.DEFAULT", false],
])("the answer %j lets nobody pass", async (data, errorText, isBlocking) => {
  const { check, first, type, answer } = openCheck();
  await type(cnp);
  await answer(data);
  // `letPass` has to come last, since it retries the check and so may change what the other two
  // return.
  expect([check.errorText, check.isBlocking(first), check.letPass(first)]).toEqual([
    errorText,
    isBlocking,
    false,
  ]);
  check.dispose();
});

test("whoever has played elsewhere proves it by a code, which goes along", async () => {
  const pages = watchPages();
  const { check, first, last, type, answer } = openCheck();
  await type(cnp);
  await answer(elsewhere);
  expect(pages.opened).toMatchObject([
    { arguments: { contact: "a***@post.test", personalId: cnp } },
  ]);
  // The first step is free, but the last one waits for the code, and until then there is no proof
  // to send.
  expect([check.isBlocking(first), check.isBlocking(last), check.proofs]).toEqual([
    false,
    true,
    {},
  ]);
  // Closing the sheet with a code hands it to the link. It stays text, so the leading zeros
  // survive.
  await pages.close("0042");
  expect([check.isBlocking(last), check.proofs]).toEqual([
    false,
    { mapping_verification_code: "0042" },
  ]);
  // An incomplete number has no verdict, so the link and its code go with the old one.
  await type("190");
  expect([check.link, check.proofs]).toEqual([undefined, {}]);
  check.dispose();
});

test("a refused registration is this check's affair only for the number that was sent", async () => {
  const { backend, check, last, type, answer } = openCheck();
  await type(cnp);
  await answer({ HasError: false });
  const refusal = new Promise<boolean[]>((resolve) => {
    // `letPass` notes the number being sent, and `takeRefusal` accepts the answer only if the
    // field still holds it. The duplicate then replaces the earlier good verdict and blocks the
    // last step.
    backend.request({ command: "register_user", rid: "R" }, (outcome) => {
      if (outcome.status === "lost") return;
      const { answer } = outcome;
      check.letPass(last);
      const isTaken = check.takeRefusal(answer);
      resolve([isTaken, check.isBlocking(last)]);
    });
  });
  backend.answer("R", duplicate);
  expect(await refusal).toEqual([true, true]);
  check.dispose();
});
