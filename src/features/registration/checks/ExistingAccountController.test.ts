/*
 * Plays through the account lookup for a username, which holds the step up, and for an e-mail
 * address, which only raises an alert. One form and one controller serve all the stages, so later
 * ones build on the values accepted earlier.
 */
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { FakeBackend } from "~tests/FakeBackend";
import { ExistingAccountController } from "./ExistingAccountController";

test("a name that is taken holds the player up until they want to go on", async () => {
  setCurrentFlavor("plandoviro");
  const backend = new FakeBackend();
  const check = new ExistingAccountController(backend);
  const field = (key: string) => [{ type: "string", keys: [key] }];
  const form = parseRegistrationForm([{ fields: ["username", "email"].map(field) }]);
  const [step] = form.steps;
  if (!step) throw new Error("The form has no step.");
  check.open(form);
  const tellThatItExists = () => {
    const { rid } = backend.sent.at(-1) ?? {};
    if (rid) backend.answer(rid, { details: { Exists: true } });
  };
  // `letPass` sends its request before it first waits, so the answer can be given right after the
  // call. If nothing was sent, nothing is answered.
  const press = (isAnswered = true) => {
    const passes = check.letPass(step);
    if (isAnswered) tellThatItExists();
    return passes;
  };
  expect(await press()).toBe(true);

  form.find("username")?.setValue("anna");
  expect(await press()).toBe(false);
  expect(backend.takeSent()).toMatchObject([
    { params: { properties_to_check: [{ prop_id: 4, value: "anna" }] } },
  ]);
  // Presses the alert's last button, which accepts "anna"; the next press passes without a
  // request.
  alertQueue.alerts.at(-1)?.actions.at(-1)?.onPressed?.();
  expect([await press(), backend.takeSent()]).toEqual([true, []]);
  form.find("username")?.setValue("bo");
  const passes = press(false);
  // Nobody answers about "bo". Once the request has run out of time, the player may pass.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await passes).toBe(true);

  alertQueue.reset();
  form.find("email")?.setValue("anna@post.test");
  await vi.advanceTimersByTimeAsync(300);
  tellThatItExists();
  await vi.advanceTimersByTimeAsync(0);
  expect(alertQueue.alerts).toMatchObject([
    { title: "REGISTRATION.EXISTED_ACCOUNT_ALERT.EMAIL.TITLE" },
  ]);
  check.dispose();
});
