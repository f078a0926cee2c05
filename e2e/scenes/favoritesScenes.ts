/*
 * Follows the favourite teams from a guest's empty strip to a player's own list of games. The
 * site's features are switched on in the world first, then the page is reloaded to pick them up.
 * The team names come from the world's live games, and the same names are later used to find the
 * buttons, so nothing depends on fixed teams.
 */
import { button, buttonOf, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const favoritesScenes: Readonly<Record<string, Scene>> = {
  myTeams: {
    isBusy: true,
    async play({ page, world, openPage, take }) {
      world.settings.site.change({
        features: {
          favorite_team: { enabled: true, options: { highlight: { enabled: true } } },
          prematch_highlights: { enabled: true },
        },
      });
      await page.reload();
      await tab(page, "Sport").click();
      // Pages that are hidden can stay in the document, so the filter picks the control that is on
      // screen.
      await page.getByRole("radio", { name: "Highlights" }).filter({ visible: true }).click();
      await button(page, "Choose teams").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("MyTeamsGamesPage", { place: "menu" });
      await text(page, "No teams yet").waitFor();
      await take("none");
      await button(page, "Choose teams").click();
      const field = page.getByRole("textbox", { name: "Find a team" }).filter({ visible: true });
      const teams = [1, 3, 4].map((sport) => world.sport.find(sport, "live").teams[0].name);
      for (const name of teams) {
        // fill replaces the whole text, so the name before needn't be cleared.
        await field.fill(name);
        await buttonOf(page, name).click();
      }
      // Searches by the first three letters, "Lin" for "Lindholm Athletic", to show a list that a
      // part of a name finds.
      await field.fill(teams[0]?.slice(0, 3) ?? "");
      await buttonOf(page, teams[0] ?? "").waitFor();
      await take("chosen");
      await button(page, "Save").click();
      await button(page, "Reset").waitFor({ state: "hidden" });
      await button(page, "Back").click();
      // A dash between spaces marks a button that names two teams, which means the games have
      // arrived.
      await page.getByRole("button", { name: / – / }).filter({ visible: true }).first().waitFor();
      await take("games");
      await button(page, "Back").click();
      await button(page, teams[0] ?? "").waitFor();
      await take("strip");
    },
  },
};
