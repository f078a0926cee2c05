/*
 * Plays the ways back into an account, and the questions that can stand between a login and the
 * player's account. The first scene goes through the recovery pages with the settings as they are.
 * The others first change the sandbox's site settings, then restart the page, and only then open a
 * page. A player's own record is changed before the login that depends on it.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const recoveryScenes: Readonly<Record<string, Scene>> = {
  recovery: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await text(page, "Forgot password?").click();
      await page.getByLabel(/^Phone number/).waitFor();
      await take("by_sms");
      await tab(page, "By email").click();
      // Locators are looked up anew at each use, so this one serves for both addresses. The exact
      // label keeps out longer ones that contain the word, and the filter leaves out a field that
      // is in the document but hidden.
      const email = page.getByLabel("Email", { exact: true }).filter({ visible: true });
      // The domain has no dot, which is enough for the form to turn the address down. The next try
      // adds .com and gets as far as the message about the email.
      await email.fill("demo@example");
      await button(page, "Reset password").click();
      await take("wrong_address");
      await email.fill("demo@example.com");
      await button(page, "Reset password").click();
      await text(page, "Check your email").waitFor();
      await take("sent");
      await button(page, "OK").click();
      await openPage("RemindUsernamePage");
      await text(page, "Send my username").waitFor();
      await take("username");
      await openPage("AccountBlockedPage");
      await text(page, "Unblock account").waitFor();
      await take("blocked");
    },
  },

  recovery_without_a_way: {
    async play({ page, openPage, world, take }) {
      // With SMS and email both off, there is no way left to reset a password, and the page points
      // to support instead.
      const reset_password = { sms: { enabled: false }, email: { enabled: false } };
      world.settings.site.change({ features: { reset_password } });
      await restart(page);
      await openPage("ForgotPasswordPage");
      await text(page, "Contact support").waitFor();
      await take("help");
    },
  },

  new_terms: {
    async play({ page, openPage, world, take }) {
      // The player's agreed version is set before login. If no demo player existed, the optional
      // call would do nothing, and the trouble would show only later, at the wait for the button.
      world.players.get("demo")?.change({ terms_and_conditions_version: "1.0" });
      world.settings.site.change({ features: { terms_and_conditions: { enabled: true } } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "I agree").waitFor();
      await take("asked");
    },
  },

  account_link: {
    async play({ page, openPage, world, take }) {
      world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page, "demo-linked");
      await button(page, "Send me a code").waitFor();
      await take("asked");
      await button(page, "Send me a code").click();
      // The button's new wording tells that the first code has been asked for. The code is then
      // typed in but not sent off, so the scene ends with a filled field.
      await button(page, "Send another code").waitFor();
      await page.getByLabel("Code", { exact: true }).fill("123456");
      await take("code");
    },
  },
};
