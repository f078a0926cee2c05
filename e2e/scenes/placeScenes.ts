/*
 * Scenes in which the brand or the place decides what is shown: a location check, a regulator's
 * licence on the login page, and a login that runs in a frame. Each sets the brand from inside the
 * running page, after waiting for a sign that the app is up.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const placeScenes: Readonly<Record<string, Scene>> = {
  location: {
    async play({ page, world, openPage, take }) {
      const player = world.players.get("demo")!;
      // A silent location gives no answer, so the check is expected to stay on screen for both
      // pictures.
      player.settings.change({ location: "silent" });
      player.change({ terms_and_conditions_version: "sigap_v1" });
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      await page.evaluate(() => window.rivolo?.setBrand("rivolo_br"));
      // After a reconnect, the restored login triggers the check, too.
      for (const connection of world.connections) connection.close();
      await text(page, "Checking where you are").waitFor();
      await take("check");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("check_small");
    },
  },
  login_licence: {
    async play({ page, world, openPage, take }) {
      const config = { src: "/pictures/logos/kites", href: "https://kansspelautoriteit.nl/" };
      world.settings.content.change({ app: { licences: [[{ type: "CUSTOM", config }]] } });
      await restart(page);
      await button(page, "Log in").waitFor();
      // The brand is set after the restart, in the page that is then loaded. The call is optional,
      // so made too early it would do nothing and raise no error.
      await page.evaluate(() => window.rivolo?.setBrand("gildorvan_nl"));
      await openPage("LoginPage");
      await page.getByRole("link", { name: "The regulator's licence" }).waitFor();
      await take("page");
    },
  },
  external_login: {
    async play({ page, take }) {
      await button(page, "Log in").waitFor();
      await page.evaluate(() => window.rivolo?.setBrand("orventesk_se"));
      await button(page, "Menu").click();
      await text(page, "Open an account").waitFor();
      await take("menu");
      await button(page, "Log in").click();
      // For this brand the username is asked for inside a frame, so a search in the page itself
      // wouldn't find the field.
      await page.frameLocator("iframe").getByLabel("Username").waitFor();
      await take("page");
    },
  },
};
