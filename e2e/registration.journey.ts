/*
 * Registers newcomers with the longest form and the short one, under mistakes, a broken connection
 * and links that arrive midway. `openRegistration` is given the form's definition, and the helpers
 * here type into it by label. Each journey ends by reading the player from the sandbox under their
 * email address, to see what was stored or whether a session began.
 */
import type { Page } from "playwright-core";
import { expect, vi } from "vitest";
import { registrationForms } from "../sandbox/features/registration/forms";
import type { Json, JsonObject } from "../src/core/backend/protocol";
import { button, buttonOf, text } from "./support/find";
import { journey } from "./support/journey";
import { timeout } from "./support/openApp";
import { openRegistration } from "./support/openRegistration";

/** The first field whose name contains this text. */
const field = (page: Page, label: string) => page.getByRole("textbox", { name: label }).first();

/** Fills in the short form. */
async function fillIn(page: Page) {
  // With the space that keyboards add after a completed word.
  await field(page, "Email").fill("anna@post.example ");
  await field(page, "Password").fill("Password1");
  await page.getByRole("checkbox").first().click();
}

journey("the longest form on a small screen, each mistake made once", async (app) => {
  const { page, world } = app;
  await page.setViewportSize({ width: 320, height: 568 });
  await openRegistration(app, registrationForms.poland);

  // Tells whether a field has the focus and is in clear view. It must begin at least 48 pixels
  // from the top and end at least 56 above the bottom: between 48 and 512 on this screen, which is
  // 568 high.
  const isInUse = (label: string) =>
    field(page, label).evaluate((input) => {
      const { top, bottom } = input.getBoundingClientRect();
      return input === document.activeElement && top >= 48 && bottom <= innerHeight - 56;
    });
  /** Types the wrong values first. The step's button then leads from one error to the next. */
  async function fill(step: Readonly<Record<string, readonly [wrong: string, right: string]>>) {
    // Fills in every wrong value before correcting any, so that the step has several errors at
    // once.
    for (const [label, [wrong]] of Object.entries(step)) await field(page, label).fill(wrong);
    // Entries come in the order they were written, which has to be the order of the fields on the
    // page: after each correction, the button must lead to the very next label.
    for (const [label, [, right]] of Object.entries(step)) {
      // Once something is wrong, another button lies over the step's own.
      const next = button(page, /^(Next|Open my account)$/);
      // `or` matches both buttons if both are there, and `last` takes the one that comes later in
      // the document.
      await next.or(button(page, "Show the next mistake")).last().click();
      // The focus and the scrolling may take a while, so the check is repeated. The label is given
      // as the message, to name the field that failed.
      await vi.waitFor(async () => expect(await isInUse(label), label).toBe(true), timeout);
      await field(page, label).fill(right);
    }
  }
  async function choose(label: string, option: string) {
    await buttonOf(page, label).click();
    await text(page, option).click();
  }

  await fill({
    Email: ["anna", "anna@post.example"],
    "Email, once more": ["anna@post", "anna@post.example"],
    Password: ["password", "Password1"],
    "Mobile number": ["12", "512345678"],
  });
  // "Password" is wrong only in comparison with "Password1", which the call above has just
  // entered.
  await fill({ "Password, once more": ["Password", "Password1"] });
  await button(page, "Next").click();

  await choose("Identity paper", "Passport");
  await button(page, /^Valid until/).click();
  await button(page, "Next month").click();
  // Each month has a 15th, so this works on whatever day the journey runs.
  await text(page, "15").click();
  await button(page, /^Choose/).click();
  // The wrong PESEL differs only in its last digit, the check digit. For 9005171234 the weighted
  // sum is 116, so the digit has to be 10 - 6 = 4, not 5.
  await fill({
    "Personal number (PESEL)": ["90051712345", "90051712344"],
    "First name": ["", "Anna"],
    "Last name": ["", "Kestrin"],
    "Its number": ["1", "ZZ1234567"],
  });
  await button(page, "Next").click();

  await choose("Do you hold a public office", "Yes");
  await fill({
    Address: ["", "Dluga 7"],
    "Postal code": ["0", "00238"],
    City: ["", "Warszawa"],
    Occupation: ["", "Baker"],
    "Where does your money come from": ["", "Bread"],
    "Bank account (IBAN), if you like": ["PL", "PL61109010140000071219812874"],
  });
  await button(page, "Next").click();

  await fill({
    "Most to pay in a day": ["900", "50"],
    "Most to pay in a month": ["5", "500"],
    "Most hours a day": ["25", "2"],
  });
  // Leaving midway asks first, and "Stay" has to keep what was entered, as the last step is
  // submitted right after.
  await page.getByRole("link", { name: "Log in" }).click();
  await button(page, "Stay").click();
  await page.getByRole("checkbox", { name: /^I am an adult/ }).click();
  await button(page, "Open my account").click();
  await text(page, "Welcome, Anna").waitFor();
  // Several values are stored in another form than typed: the phone number gets the prefix 48, the
  // postal code its hyphen, and 2 hours become 120 minutes. The birth date was never asked for; it
  // follows from the PESEL, which starts with 900517.
  expect(world.players.get("anna@post.example")?.profile.fields).toMatchObject({
    phone: "48512345678",
    personal_id: "90051712344",
    birth_date: "1990-05-17",
    zip_code: "00-238",
    income_source: "Bread",
    max_session_duration_daily: "120",
  });
});

journey("a connection that breaks right after the tap opens one account", async (app) => {
  const { page, world } = app;
  await openRegistration(app, registrationForms.short);
  await fillIn(page);
  // Has to be added before the tap. The connection breaks while the command is under way, so the
  // app can't know whether the account exists.
  world.faults.add({ kind: "break", moment: "during", command: "register_user", frames: 1 });
  await button(page, "Open my account").click();
  await text(page, "Your account may be open already").waitFor();
  await button(page, "Later").click();
  // The form still has its values, and trying again asks for confirmation.
  expect(await field(page, "Email").inputValue()).toBe("anna@post.example");
  await button(page, "Open my account").click();
  await text(page, "Register once more?").waitFor();
  // Logging in instead of registering again works only if the first attempt did open the account.
  await button(page, "Log in").click();
  await field(page, "Email or username").fill("anna@post.example");
  await field(page, "Password").fill("Password1");
  await button(page, "Log in").click();
  await button(page, "Deposit").waitFor();
  expect(world.players.get("anna@post.example")?.token).not.toBe("");
});

journey("a newcomer is logged in, and then welcomed", async (app) => {
  const { page, world } = app;
  const features = { reg_2_dep_alert: { verify: false, deposit: true, profile: false } };
  // The new form is put together from copies, because `registrationForms.short` is shared and must
  // stay as it is.
  const { fields } = (registrationForms.short.registration as readonly JsonObject[])[0]!;
  const promotion = [{ type: "string", keys: ["promo_code"], label: "Promo code" }];
  const registration = [{ fields: [...(fields as readonly Json[]), promotion] }];
  await openRegistration(app, { registration, features });
  await fillIn(page);
  // Links to the registration lead back to the form in progress.
  const follow = (link: string) => page.evaluate((link) => window.rivolo?.openLink(link), link);
  // The first link carries no values and the second only a promo code, so neither may clear the
  // fields already filled in.
  await follow("dud://app/registration/");
  await follow("https://rivolo.example/registration/prefilled_with?promo_code=SUMMER");
  await vi.waitFor(
    async () => expect(await field(page, "Promo code").inputValue()).toBe("SUMMER"),
    timeout,
  );
  await button(page, "Open my account").click();
  await text(page, "Welcome").waitFor();
  const player = world.players.get("anna@post.example");
  expect(player?.token).not.toBe("");
  expect(player?.profile.fields.promo_code).toBe("SUMMER");
  await button(page, "Not now").click();
  await text(page, "0.00 €").waitFor();
});
