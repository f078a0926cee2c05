/*
 * Takes pictures of the achievements in their various states: unlocked, locked, unknown, without
 * pictures, none at all and failing to load. The scenes share `enter`, which logs in and leaves
 * the app ready for the next page. Changes to the sandbox's socket or its faults are followed by a
 * restart and a new login, so that the app meets them from the start.
 */
import type { Page } from "playwright-core";
import { changeLanguage } from "../support/changeLanguage";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene, Stage } from "./Scene";

/**
 * Waits for the balance, which shows that the login is through. A page opened earlier could still
 * find a guest.
 */
async function enter({ page, openPage }: Stage) {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
}

/**
 * Takes one picture on a narrow screen and then sets the size to 390 × 844, so the pictures that
 * follow are not narrow as well.
 */
const narrow = async (page: Page, takePicture: () => Promise<void>) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await takePicture();
  await page.setViewportSize({ width: 390, height: 844 });
};

export const achievementsScenes: Readonly<Record<string, Scene>> = {
  achievements: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await enter(stage);
      await openPage("GamePage", { gameId: world.sport.find(1, "live").item.id });
      await text(page, "Match result").waitFor();
      // The player's first bet is accepted.
      world.players.get("demo")?.bets.set(1, { id: 1 });
      // Moves the sandbox's time on after the bet was added, and the banner is awaited only then.
      world.advance(6000);
      await text(page, "Achievement unlocked").waitFor();
      await page.waitForTimeout(500);
      await take("banner");
      // The banner has to be gone first, or it would be in the pictures of the list.
      await text(page, "Achievement unlocked").waitFor({ state: "detached" });
      await openPage("AchievementsPage");
      await text(page, "Off the mark").waitFor();
      await take("list");
      await narrow(page, () => take("list_narrow"));
      await text(page, "Off the mark").click();
      await text(page, "Congratulations!").waitFor();
      await take("unlocked");
      await narrow(page, () => take("unlocked_narrow"));
      await button(page, "Back").click();
      await text(page, "Builder").click();
      await text(page, "Place ten bets").waitFor();
      await take("locked");
      await button(page, "Back").click();
      await button(page, "About achievements").click();
      await text(page, "What the signs mean").waitFor();
      await take("info");
      await openPage("AchievementsWebPage");
      const site = page.frameLocator("iframe");
      await site.getByText("These are").waitFor();
      await take("site");
      await site.getByText("Slots").click();
      // The tap was inside the embedded site, but it is the app around it that has to switch to
      // the casino.
      await page.getByRole("tab", { name: "Casino", selected: true }).waitFor();
      // Comes last, because the steps above find their buttons by the English labels.
      await changeLanguage(page, "ar_AE");
      await openPage("AchievementsPage");
      await text(page, "Night owl").waitFor();
      await take("right_to_left");
    },
  },

  achievements_menu: {
    async play(stage) {
      const { page, take } = stage;
      await enter(stage);
      await button(page, "Menu").click();
      await text(page, "Achievements").scrollIntoViewIfNeeded();
      await take("open");
    },
  },

  achievements_missing: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await enter(stage);
      // No achievement has this key, so the page has to offer the way to all of them instead.
      await openPage("AchievementDetailsPage", { achievementKey: "forgotten" });
      await text(page, "All achievements").waitFor();
      await take("unknown");
      // Set before the page opens, so that its requests for pictures fail at once.
      await page.route("**/pictures/achievements/**", (route) => route.abort());
      await openPage("AchievementsPage");
      await text(page, "Night owl").waitFor();
      await take("no_pictures");
    },
  },

  achievements_none: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      // Answers each request with success and no data. The request's own `rid` is sent back, or
      // null if it has none, so that the answer can be matched to it.
      world.socket("/api", ({ rid = null }) => ({ rid, ok: true, data: {} }));
      await restart(page);
      await enter(stage);
      await openPage("AchievementsPage");
      await text(page, "No achievements yet").waitFor();
      await take("yet");
      await button(page, "Back").click();
      world.faults.add({ kind: "refuse_connections", path: "/api" });
      await restart(page);
      await enter(stage);
      await openPage("AchievementsPage");
      // Taken without waiting for a text, while the app is still trying to connect.
      await take("loading");
      await text(page, "Try again").waitFor();
      // Here, the loading has ended in a failure, and the picture shows the offer to try again.
      await take("loaded");
    },
  },
};
