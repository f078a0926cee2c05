/*
 * Walks one logged-in player through the menu, the profile, the account details, the choice of a
 * picture and the safer gambling page, with a named picture at each stop. `play` is a single path:
 * later steps rely on the page and window size that earlier ones left, so steps can't be moved
 * freely.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

const phone = { width: 390, height: 844 };
const small = { width: 320, height: 568 };

export const userPageScenes: Readonly<Record<string, Scene>> = {
  user_page: {
    async play({ page, world, openPage, take }) {
      world.players.get("demo")?.change({ session_duration: 120, active_time_in_casino: 1800 });
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").click();
      await text(page, "Bonus money").waitFor();
      await page.waitForTimeout(500);
      await take("menu");
      const eye = page.getByRole("switch", { name: "Hide name and money" });
      // The second click on this switch, after the picture, shows name and money again for the
      // pictures that follow.
      await eye.click();
      await page.setViewportSize(small);
      await take("menu_hidden_narrow");
      await eye.click();
      // The extra height gets more of the profile into one picture; `page_narrow` then shows the
      // same page on a small phone.
      await page.setViewportSize({ width: 390, height: 1300 });
      await text(page, "Profile").click();
      await text(page, "Bonuses are").waitFor();
      await page.waitForTimeout(500);
      await take("page");
      await page.setViewportSize(small);
      await take("page_narrow");
      await page.setViewportSize(phone);
      await button(page, "Your account").click();
      await text(page, "Terms accepted").waitFor();
      await page.waitForTimeout(300);
      await take("account_info");
      await page.getByRole("alertdialog").getByText("OK").click();
      await button(page, "Your picture").click();
      await page.getByRole("radio", { name: "Picture 6", exact: true }).click();
      await page.waitForTimeout(300);
      await take("avatars");
      await page.setViewportSize(small);
      await take("avatars_narrow");
      await page.setViewportSize(phone);
      await openPage("SaferGamblingPage");
      await text(page, "More about help").waitFor();
      await take("safer_gambling");
    },
  },
};
