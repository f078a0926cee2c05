/*
 * Plays the registration steps that check what a newcomer enters: a personal number, a tax number,
 * an address and an identity paper. Each scene picks a country's form from the sandbox and hands
 * it to openRegistration, which gets the whole stage and not just the page. Where the step of
 * interest isn't the first, the form is shortened by from, so the scene needn't fill in what comes
 * before. The inputs are chosen to bring out particular answers, so changing a number can change
 * the path.
 */
import { registrationForms } from "../../sandbox/features/registration/forms";
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { button, text } from "../support/find";
import { openRegistration } from "../support/openRegistration";
import type { Scene } from "./Scene";

/** Removes the form's first steps, to start at a later one. */
const from = (step: number, form: JsonObject): JsonObject => ({
  ...form,
  registration: (form.registration as readonly Json[]).slice(step),
});

export const registrationCheckScenes: Readonly<Record<string, Scene>> = {
  registration_cnp: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, from(1, registrationForms.romania));
      const number = page.getByLabel("Personal number (CNP)");
      // A leading 1 in a CNP means a man born in the 1900s, and 900101 is 1 January 1990, which is
      // how the page can tell Male. The last digit fits too: the weighted sum is 109, 109 mod 11
      // is 10, and 10 is written as 1.
      await number.fill("1900101410011");
      await text(page, "Male").waitFor();
      // Nothing on the page marks the end of this step, so it is a fixed pause of 600
      // milliseconds.
      await page.waitForTimeout(600);
      await take("filled_in");
      await number.fill("7900101410010");
      await text(page, "Is this your account?").waitFor();
      await take("elsewhere");
      await button(page, "Close").click();
      await page.getByLabel("First name").fill("Ana");
      await page.getByLabel("Last name").fill("Pop");
      await button(page, "Next").click();
      await text(page, "Send me a code").waitFor();
      await page.waitForTimeout(400);
      await take("last_step");
    },
  },

  registration_cpf: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, registrationForms.brazil);
      // The number goes in with its dots and dash here, and as bare digits below, so the field has
      // to take both ways of writing.
      await page.getByLabel("Tax number (CPF)").fill("123.456.789-09");
      await text(page, "This number is in order").waitFor();
      await take("found");
      // Its check digits, 6 and 5, are right for 812345678. The refusal therefore comes from a
      // look at this particular number and not from a typing mistake.
      await page.getByLabel("Tax number (CPF)").fill("81234567865");
      await text(page, "You can't open an account with this tax number").waitFor();
      await take("blocked");
      await button(page, "OK").click();
      await take("refused");
    },
  },

  registration_address: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, from(1, registrationForms.britain));
      // Only the beginning of an address is typed, as the suggestions are the point. Choosing one
      // brings up the City field, which the scene takes as the sign that the address was accepted.
      await page.getByLabel("Address").fill("12 High");
      await text(page, "12 High Street, Lewes, UK").waitFor();
      await take("suggestions");
      await text(page, "12 High Street, Lewes, UK").click();
      await page.getByLabel("City").waitFor();
      await page.waitForTimeout(300);
      await take("chosen");
    },
  },

  registration_paper: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, from(1, registrationForms.france));
      await take("paper");
      await page.getByLabel("Its picture, ").click();
      await text(page, "Take a photo").waitFor();
      await take("sources");
      // The promise is made before the click and not awaited yet. Awaiting it here would block the
      // click that opens the chooser, while asking for it after the click could miss the event.
      const chooser = page.waitForEvent("filechooser");
      await page.getByText("Choose a file", { exact: true }).click();
      // The file exists only in memory, so nothing has to lie on the disk. Its content is the four
      // characters with which a PDF starts.
      const file = {
        name: "passport.pdf",
        mimeType: "application/pdf",
        buffer: Buffer.from("%PDF"),
      };
      await (await chooser).setFiles(file);
      await text(page, "passport.pdf").waitFor();
      await take("picked");
      await button(page, "Send").click();
      await page.waitForTimeout(500);
      await take("read");
    },
  },
};
