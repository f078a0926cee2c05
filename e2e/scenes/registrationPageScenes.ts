import { registrationForms } from "../../sandbox/features/registration/forms";
import { button, text } from "../support/find";
import { openRegistration } from "../support/openRegistration";
import type { Scene } from "./Scene";

export const registrationPageScenes: Readonly<Record<string, Scene>> = {
  registration: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, registrationForms.short);
      await take("short");
      await button(page, "Open my account").click();
      await text(page, "Enter a valid e-mail address")
        .or(text(page, "Please fill this in"))
        .waitFor();
      await take("wrong");
    },
  },

  registration_long: {
    async play(app) {
      const { page, take } = app;
      await openRegistration(app, registrationForms.poland);
      await take("first_step");
    },
  },

  registration_none: {
    async play(app) {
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
      await page.reload();
      await openPage("RegistrationSuccessScreen");
      await text(page, "Not now").waitFor();
      await take("welcome");
    },
  },
};
