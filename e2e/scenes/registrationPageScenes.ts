/*
 * Plays the registration form itself and the pages that follow it. The form scenes hand a form
 * from the sandbox to openRegistration: a short one, one in steps, and one with no steps at all.
 * The last two scenes skip the form, prepare the site settings or the player in world, and open
 * the later page directly. Those preparations must come before the page or the login that reads
 * them.
 */
import { registrationForms } from "../../sandbox/features/registration/forms";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { openRegistration } from "../support/openRegistration";
import type { Scene } from "./Scene";

export const registrationPageScenes: Readonly<Record<string, Scene>> = {
  registration: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, registrationForms.short);
      await take("short");
      // The form is sent with nothing filled in, so that it answers with its complaints.
      await button(page, "Open my account").click();
      await text(page, "Please tick this").waitFor();
      await take("wrong");
    },
  },

  registration_steps: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, registrationForms.romania);
      await take("first");
      await page.getByLabel("Email").fill("anna@post.example");
      // The match is exact because the label of the field below also contains the word Password. A
      // loose match would find two fields, and fill would throw. The two values must be equal for
      // the step to be passed.
      await page.getByLabel("Password", { exact: true }).fill("Password1");
      await page.getByLabel("Password, once more").fill("Password1");
      await page.getByLabel("Username").fill("anna");
      await button(page, "Next").click();
      await text(page, "Personal number (CNP)").waitFor();
      await take("second");
    },
  },

  registration_none: {
    async play(app) {
      // An empty list of steps is a valid form here. It stands for a site that takes no newcomers,
      // and the page says so in words.
      await openRegistration(app, { registration: [] });
      await text(app.page, "No new accounts at the moment").waitFor();
      await app.take("no_form");
    },
  },

  registration_done: {
    async play({ page, openPage, take, world }) {
      world.settings.site.change({
        features: { reg_2_dep_alert: { verify: true, deposit: true, profile: false } },
      });
      // The page is loaded again after the change of settings, and only then is the success screen
      // opened.
      await page.reload();
      await openPage("RegistrationSuccessScreen");
      await text(page, "Not now").waitFor();
      await take("welcome");
    },
  },

  kyc_process: {
    async play({ page, openPage, take, world }) {
      // The country is set before login, since the page opened later asks for a Brazilian tax
      // number.
      world.players.get("demo")?.change({ country_code: "BR", phone: "5511987650000" });
      await openPage("LoginPage");
      await logIn(page);
      // The Deposit button shows that the login has gone through. Opening the next page earlier
      // could find the player still logged out.
      await button(page, "Deposit").waitFor();
      await openPage("KycProcessPage");
      await page.getByLabel("Tax number (CPF)").fill("12345678909");
      await take("open");
      await button(page, "Check").click();
      // The answer to the check has to be confirmed first. Only then does the scene fill in the
      // mobile number.
      await button(page, "OK").click();
      await page.getByLabel(/^Mobile number/).fill("11987654321");
      await take("verified");
    },
  },
};
