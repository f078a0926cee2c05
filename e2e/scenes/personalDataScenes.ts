/*
 * Shows the personal data page in its different states: an ordinary change, a newcomer filling in
 * what is missing, every field at once, no fields, and contact details confirmed by a code. The
 * scenes that change site settings restart the app before opening the page. Several enlarge the
 * window before a picture, so that a long form fits into it.
 */
import { everyProfileField } from "../../sandbox/features/account/profileFields";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const personalDataScenes: Readonly<Record<string, Scene>> = {
  personal_data: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PersonalInformationPage");
      await text(page, "Player ID").waitFor();
      await take("page");
      await page.getByLabel("Town").fill("Kiel");
      // Save is pressed twice in this scene. The first time no password has been filled in, which
      // is the state pictured as changed; the second time a wrong one is sent, and an alert is
      // expected.
      await button(page, "Save").click();
      await take("changed");
      await page.getByLabel("Your password").fill("wrong");
      await button(page, "Save").click();
      await page.getByRole("alertdialog").getByText("OK").waitFor();
      await take("refused");
    },
  },
  personal_data_newcomer: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await openPage("PersonalInformationPage");
      await button(page, /^Date of birth/).click();
      // The anchors allow just a year as the whole name: 2004 matches, while 1998 or "May 2004"
      // doesn't. Clicking the year shown opens the choice of years.
      await button(page, /^20\d\d$/).click();
      await page.waitForTimeout(500);
      await take("years");
      await button(page, "Back").click();
      await page.getByLabel("Place of birth").fill("Bremen");
      await button(page, /^Gender/).click();
      // Names match by part and without regard to case, so "Male" would also find "Female". With
      // exact there is one match, and the click can go through.
      await page.getByRole("radio", { name: "Male", exact: true }).click();
      await button(page, "Save").click();
      await take("locks");
      await page.setViewportSize({ width: 390, height: 1200 });
      await page.getByLabel("Your password").fill("demo");
      await button(page, "Save").click();
      await page.getByRole("alertdialog").getByText("OK").click();
      // Once saved, the place of birth is no longer a field to type in. Waiting for the field to
      // go keeps the picture from showing the form as it was before the answer came.
      await page.getByLabel("Place of birth").waitFor({ state: "detached" });
      await take("locked");
    },
  },
  personal_data_every_field: {
    async play({ page, world, openPage, take }) {
      // The sandbox's full list of fields replaces the usual selection. The wait for CNP below
      // shows that the longer form has arrived.
      const user_profile_settings = { personal_information: everyProfileField };
      world.settings.site.change({ options: { user_profile_settings } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PersonalInformationPage");
      await text(page, "CNP").waitFor();
      await page.setViewportSize({ width: 390, height: 1900 });
      await take("whole");
    },
  },
  personal_data_none: {
    async play({ page, world, openPage, take }) {
      // Null instead of a list: the page has to cope with it and say that there is nothing to
      // show. A guest is still asked to log in first, which is why the page is opened twice.
      const personal_information = { values: null };
      world.settings.site.change({ options: { user_profile_settings: { personal_information } } });
      await restart(page);
      await openPage("PersonalInformationPage");
      await text(page, "Log in").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PersonalInformationPage");
      await text(page, "There is nothing to show here").waitFor();
      await take("no_rows");
    },
  },
  personal_data_code: {
    async play({ page, world, openPage, take }) {
      world.settings.partner.change({ verificaition_channel_types: [1, 2] });
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await openPage("PersonalInformationPage");
      // More than one field can be labelled Email, and the last one is used. The locator is
      // resolved again at each fill, so it keeps working after the form is redrawn.
      const email = page.getByLabel("Email", { exact: true }).last();
      // An address without a dot after the @ has to be turned down before any code is sent. The
      // same address with ".example" added then goes through.
      await email.fill("emil@post");
      await button(page, "Send me a code").click();
      await text(page, "Enter a valid").waitFor();
      await take("wrong");
      await email.fill("emil@post.example");
      await button(page, "Send me a code").click();
      await page.getByRole("alertdialog").getByText("OK").click();
      await text(page, "We sent it to").waitFor();
      await page.waitForTimeout(500);
      await take("code");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("code_narrow");
      await page.setViewportSize({ width: 390, height: 2100 });
      await page.getByRole("button", { name: "Send me a code" }).last().click();
      await page.getByRole("alertdialog").getByText("OK").click();
      // The email's message is still there and starts with the same words. The 49, the start of a
      // phone number, proves that the second code was sent as well.
      await text(page, "We sent it to 49").waitFor();
      await page.waitForTimeout(500);
      await take("both");
    },
  },
};
