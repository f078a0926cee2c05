/*
 * Builds a registration form out of every kind of field defined below and shows it while being
 * filled in, after a refusal, and with the list of country codes open. The definitions are plain
 * JSON objects, as a server would send them. An inner array is one row, so the two names share
 * one. The scene hands all rows to openRegistration as a single step.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import { button, text } from "../support/find";
import { openRegistration } from "../support/openRegistration";
import type { Scene } from "./Scene";

/**
 * Turns names into the shape that validators have: rules("notEmpty") gives [{ function: "notEmpty"
 * }].
 */
const rules = (...names: readonly string[]) => names.map((name) => ({ function: name }));

/** One field of each type, as forms define them. */
const fields: readonly (readonly JsonObject[])[] = [
  [{ type: "title", keys: ["empty"], title: "Your account", text: "You can change it later." }],
  [{ type: "title", keys: ["empty"], text: "Have your papers at hand.", text_align: "center" }],
  [
    {
      type: "string",
      keys: ["first_name"],
      label: "First name",
      validators: rules("notEmpty"),
    },
    { type: "string", keys: ["last_name"], label: "Last name", initValue: "Kestrin" },
  ],
  [{ type: "string", keys: ["btag"], label: "Invited by", initValue: "Luca", disable: true }],
  [
    {
      type: "phone",
      keys: ["phone"],
      label: "Mobile number",
      multi_country: true,
      default_country_code: "+49",
      update_by_country_change: false,
      validators: rules("notEmpty"),
    },
  ],
  [
    {
      type: "password",
      keys: ["password"],
      label: "Password",
      confirmLabel: "Password again",
      showValidations: true,
      validators: rules("minLength8", "hasUppercaseChar", "hasNumericChar"),
    },
  ],
  [
    {
      type: "country",
      keys: ["country_code"],
      title: "Country",
      pageTitle: "Where do you live?",
      hintText: "Choose a country",
      emptyInit: true,
      validators: rules("notEmpty"),
    },
  ],
  [{ type: "currency", keys: ["currency_name"], title: "Currency" }],
  [{ type: "date", keys: ["birth_date"], label: "Date of birth", validators: rules("notEmpty") }],
  [{ type: "switcher", keys: ["subscribe_to_sms"], text: "Offers by SMS" }],
  [
    {
      type: "checkBox",
      keys: ["agree"],
      text: "I am 18 or older and agree to the {termsAndConditions} and the {privacyPolicy}.",
      validators: rules("required"),
    },
  ],
  [{ type: "text", keys: ["empty"], text: "Nobody else hears of what you tell us here." }],
];

export const formFieldScenes: Readonly<Record<string, Scene>> = {
  form_fields: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, { registration: [{ fields }] });
      // Kept so the usual size can come back for the list of codes; it can be null, hence the
      // check further down.
      const size = page.viewportSize();
      // Makes the window high enough for all fields.
      await page.setViewportSize({ width: 390, height: 1400 });
      // Without exact, "Password again" would match as well. "Kestrin" has a capital but seven
      // characters and no digit, so it meets one of the three rules and the list shows both
      // outcomes.
      await page.getByLabel("Password", { exact: true }).fill("Kestrin");
      await take("typing");
      await button(page, "Open my account").click();
      // The box for the terms was left unticked and is required, so its message proves that the
      // form was refused.
      await text(page, "Please tick this").waitFor();
      await take("refused");
      if (size) await page.setViewportSize(size);
      // The label holds the code that default_country_code set, +49; another default there needs
      // another label here.
      await page.getByLabel("Country code +49").click();
      await page.getByPlaceholder("Search").fill("pol");
      await take("codes");
    },
  },
};
