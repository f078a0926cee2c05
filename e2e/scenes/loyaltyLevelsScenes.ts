/*
 * Shows the levels of the newer loyalty programme, both for ordinary players and with unusual
 * data. The sandbox supplies players and their changes, while two scenes step into the request for
 * the level groups and alter or replace its answer in the browser. Such routes have to be in place
 * before the page asks for the groups. Fixed pauses before some pictures let fades and movements
 * end.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

const place = { place: "pictures" };
/**
 * Serves both as the path of a sandbox fault and, with `**` in front to accept any host, as the
 * pattern of a browser route.
 */
const groups = "/api/public/v2/eng/partners/1/loyalty-program/groups";

export const loyaltyLevelsScenes: Readonly<Record<string, Scene>> = {
  loyalty_levels: {
    async play({ page, world, openPage, take }) {
      await openPage("LoyaltyV2Page", place);
      await button(page, "Log in").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      // The page isn't opened again: the login leads back to the one the guest was on.
      await text(page, "Withdrawals first").waitFor();
      // The pictures fade in.
      await page.waitForTimeout(1000);
      await take("benefits");
      await button(page, /^More filters/).click();
      await text(page, "Those I have").waitFor();
      await take("filter");
      await page.getByRole("radio", { name: "Those I have", exact: true }).click();
      // Waits for a benefit outside the filter to disappear. One that stays would prove nothing,
      // since it was there before the filter too.
      await text(page, "A person who knows you").waitFor({ state: "detached" });
      await page.waitForTimeout(500);
      await take("filtered");
      await tab(page, "Levels").click();
      await text(page, "Bronze 1–3").waitFor();
      await take("levels");
      await tab(page, "Silver").click();
      await text(page, "Silver 4–6").waitFor();
      await page.waitForTimeout(500);
      await take("own_group");
      // Points and level are changed together, because the sandbox corrects a level that doesn't
      // fit the points.
      world.players
        .get("demo-loyal")
        ?.change({ loyalty_last_earned_points: 6000, loyalty_level_id: 7 });
      world.advance(1000);
      await text(page, "Your new level: Gold 7").waitFor();
      await page.waitForTimeout(500);
      await take("new_level");
      await button(page, "OK").click();
      await changeLanguage(page, "ar_AE");
      // Opens the page again after the change of language, so that the picture shows it in Arabic
      // from the start.
      await openPage("LoyaltyV2Page", place);
      await text(page, "المستويات").first().waitFor();
      await page.waitForTimeout(1000);
      await take("arabic");
    },
  },
  loyalty_levels_odd: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-dollar");
      await openPage("LoyaltyV2Page", place);
      await page.getByRole("heading", { name: "Bronze 1" }).waitFor();
      await page.waitForTimeout(1000);
      await take("no_level_yet");
      // Without points, the sandbox doesn't correct the level.
      world.players
        .get("demo-dollar")
        ?.change({ loyalty_last_earned_points: null, loyalty_level_id: 42 });
      world.advance(1000);
      await text(page, "You have a new level.").waitFor();
      // Level 42 is in none of the groups, so the message can't name it as it names "Gold 7" in
      // the scene above.
      await take("unheard_of");
      await button(page, "OK").click();
      await page.waitForTimeout(500);
      await take("in_no_group");
    },
  },
  loyalty_levels_long_names: {
    async play({ page, openPage, take }) {
      // Fetches the true answer and changes only the names in it, so that levels and points still
      // fit together.
      await page.route(`**${groups}`, async (route) => {
        const response = await route.fetch();
        const { data, ...rest } = await response.json();
        // Title and alias get different endings, so the picture tells which one is used where:
        // "Bronze" becomes "Bronze Champions of the Northern Lights" or "Bronze long".
        const rename = (group: { title: string }) => ({
          ...group,
          alias: `${group.title} long`,
          title: `${group.title} Champions of the Northern Lights`,
        });
        // Status and headers come from the true response; only the body is replaced.
        await route.fulfill({ response, json: { ...rest, data: data.map(rename) } });
      });
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await openPage("LoyaltyV2Page", place);
      await tab(page, "Levels").click();
      await text(page, "Bronze Champions of the Northern Lights 1–3").waitFor();
      // Both the new title and the new alias start with "Silver", so the tab is found whichever of
      // them it shows.
      await tab(page, /^Silver/).click();
      await page.waitForTimeout(1000);
      await take("table");
    },
  },
  loyalty_levels_poor: {
    async play({ page, world, openPage, take }) {
      const open = () => openPage("LoyaltyV2Page", place);
      // Answers the request for the groups with the given list, without asking the sandbox. The
      // header lets the page read an answer from another origin. A route added later goes before
      // earlier ones, so a second call replaces the list of the first.
      const tellOf = (data: object[]) =>
        page.route(`**${groups}`, (route) =>
          route.fulfill({ json: { data }, headers: { "access-control-allow-origin": "*" } }),
        );
      world.faults.add({ kind: "refuse", path: groups, code: 500 });
      await openPage("LoginPage");
      await logIn(page, "demo-dollar");
      await open();
      await text(page, "Your level didn't load").waitFor();
      await take("failed");
      // The refusal added above needn't be cleared, because this route answers in its place.
      await tellOf([]);
      await button(page, "Try again").click();
      await text(page, "There are no levels yet").waitFor();
      await take("none");
      const names = { alias: "Tin Can", title: "Tin cans", src: "/nowhere", levelColor: "tin" };
      // The lowest and highest points are equal, so the level spans 70 to 70, a range of no width.
      const level = { alias: "I", order: 1, minPoint: 70, maxPoint: 70 };
      await tellOf([
        { id: 1, ...names, items: [{ ...level, id: 1 }] },
        { id: 2, ...names, src: "", items: [{ ...level, id: 50 }] },
      ]);
      // Leaves the page and opens it anew, so that it asks again and gets the two odd groups.
      await button(page, "Back").click();
      await open();
      await page.getByRole("heading", { name: "Tin cans I" }).waitFor();
      await tab(page, "Levels").click();
      await page.waitForTimeout(1000);
      await take("odd_group");
      // Both groups have the same title, so the second tab can only be told apart by its position.
      // Its one level has the id 50.
      await page.getByRole("tab", { name: "Tin cans" }).nth(1).click();
      await text(page, "Nothing is known of these levels yet.").waitFor();
      await take("unknown_levels");
    },
  },
};
