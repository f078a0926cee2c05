/*
 * Plays the two ways of asking for a code: one from an app and one by SMS. Both scenes log in
 * first, as these settings belong to a player. The app's codes are switched on before the scene
 * tries to switch them off, so the order can't be turned round. The narrow screen is used for a
 * take and then set back before going on.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const secondFactorScenes: Readonly<Record<string, Scene>> = {
  two_factor: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("TwoFactorSettingsPage");
      // The same switch is clicked twice, first to start the setup and later to turn it off again.
      const toggle = page.getByRole("switch").filter({ visible: true });
      await toggle.click();
      await button(page, /^Copy the key/).waitFor();
      await take("set_up");
      await page.setViewportSize({ width: 320, height: 568 });
      await page.getByLabel("The code that the app shows now").fill("123456");
      await take("set_up_narrow");
      await page.setViewportSize({ width: 390, height: 844 });
      await button(page, "Verify").click();
      // The button's disappearance is the sign that the code was accepted. Taking the picture
      // earlier would still show the setup.
      await button(page, "Verify").waitFor({ state: "detached" });
      await take("on");
      await toggle.click();
      // The password is wrong on purpose. Switching off has to fail, and the dialog with OK is the
      // proof that it did.
      await page.getByLabel("Your password").fill("wrong");
      await take("switching_off");
      await button(page, "Confirm").click();
      await page.getByRole("alertdialog").getByText("OK").waitFor();
      await take("refused");
    },
  },
  codes_by_sms: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("SecuritySettingsPage");
      await text(page, "Codes by SMS").click();
      await page.getByRole("checkbox", { name: "Withdraw money" }).click();
      await page.getByRole("checkbox", { name: "Change the password" }).click();
      // Two boxes are ticked but not yet saved, so this is the form with open changes.
      await take("chosen");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("narrow");
      await page.setViewportSize({ width: 390, height: 844 });
      await button(page, "Save").click();
      await text(page, "Done").waitFor();
      await take("saved");
    },
  },
};
