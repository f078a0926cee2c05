/*
 * Plays the ways into the app and the ways in which they fail: wrong or missing details, a blocked
 * account, an expired login, a second factor and a passcode. The scenes run several attempts in a
 * row on the same page, so each message has to be closed before the next attempt. For an expired
 * login, the player first logs in normally, and a fault then refuses to restore that login after a
 * reload.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { enterPasscode } from "../support/passcode";
import type { Scene } from "./Scene";

export const loginScenes: Readonly<Record<string, Scene>> = {
  login: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await text(page, "Open an account").waitFor();
      await take("form");
      // Only the password is filled in, so that Enter brings up the message about the missing
      // name.
      await page.getByLabel("Password", { exact: true }).fill("demo");
      await page.keyboard.press("Enter");
      await text(page, "Enter your email address or username").waitFor();
      await take("missing");
      await logIn(page, "demo", "wrong");
      await button(page, "OK").waitFor();
      await take("wrong");
      // Closes the message, which would otherwise stand before the form that the next attempt
      // fills in.
      await button(page, "OK").click();
      await logIn(page, "demo-blocked");
      await text(page, "Your account is blocked").waitFor();
      await take("blocked");
      await button(page, "Not now").click();
      await logIn(page, "demo-code");
      await text(page, "Enter the code").waitFor();
      await take("code_by_phone");
    },
  },

  expired_login: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // Added after the login and before the reload, so that the app finds a login to restore and
      // is refused.
      world.faults.add({ kind: "refuse", command: "restore_login", code: 3004 });
      await page.reload();
      await openPage("LoginPage");
      // Waits for a button that is both named "Log in" and enabled, so the picture doesn't show
      // the form while it is still busy.
      await button(page, "Log in").and(page.locator(":enabled")).last().waitFor();
      await take("form");
      // The coming login by phone has to work, so the refusal is lifted first and added again
      // before the next reload.
      world.faults.clear();
      // The number that the form below puts together: the prefix 55 and the typed 11912345678.
      world.players.get("demo")?.change({ phone: "5511912345678" });
      await page.goBack();
      await page.evaluate(() => window.rivolo?.setBrand("rivolo_br"));
      await openPage("LoginPage");
      // Pages opened earlier can still be in the document but hidden, so the fields are narrowed
      // to visible ones.
      await page.getByRole("tab", { name: "Phone" }).filter({ visible: true }).click();
      await page.getByLabel("Phone number +55").filter({ visible: true }).fill("11912345678");
      await page.getByLabel("Password", { exact: true }).filter({ visible: true }).fill("demo");
      await page.keyboard.press("Enter");
      await text(page, "Confirm your details").waitFor();
      world.faults.add({ kind: "refuse", command: "restore_login", code: 3004 });
      await page.reload();
      // After a reload the object may not be there yet. The optional call in the next step would
      // then do nothing, without any error, and the brand would stay unset.
      await page.waitForFunction(() => window.rivolo);
      await page.evaluate(() => window.rivolo?.setBrand("rivolo_br"));
      await openPage("LoginPage");
      await button(page, "Log in").and(page.locator(":enabled")).last().waitFor();
      await take("phone");
    },
  },

  second_factor: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-factor");
      await text(page, "Trust this device").waitFor();
      await take("code");
      // This page and the next are opened directly, without finishing the login above.
      await openPage("TwoFactorCodePage", { qrCodeOrigin: "otpauth://totp/a?secret=ABCDEFGH" });
      await take("set_up");
      await openPage("ConfirmPasswordPage");
      await text(page, "Please enter your password").waitFor();
      await take("password");
    },
  },

  passcode: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await openPage("PasscodePage", { flow: "setUp" });
      // Half of the passcode 1234, so that the picture shows two digits filled in. The other half
      // follows after it.
      await enterPasscode(page, "12");
      await take("set_up");
      await enterPasscode(page, "34");
      await text(page, "Enter it once more").waitFor();
      // Differs on purpose from the 1234 entered first, to bring up the mismatch.
      await enterPasscode(page, "4321");
      await text(page, "The passcodes don't match").waitFor();
      await take("mismatch");
      await button(page, "Try again").click();
      // The four digits of the failed repeat are taken out one by one before the right ones go in.
      for (let digit = 0; digit < 4; digit++) await button(page, "Delete the last digit").click();
      await enterPasscode(page, "1234");
      await text(page, "Your passcode protects the app").waitFor();
      await take("toast");
      // The removal is only looked at and not carried out. The passcode stays in force, which is
      // why the app asks for it after the reload.
      await openPage("PasscodePage", { flow: "remove" });
      await take("remove");
      await page.reload();
      await text(page, "Forgot passcode?").waitFor();
      // Not the passcode set above, so the app stays locked for the picture.
      await enterPasscode(page, "9999");
      await take("unlock");
      await text(page, "Forgot passcode?").click();
      await take("forgotten");
    },
  },
};
