/*
 * Covers choosing providers, searching the casino and collecting favourites. The scenes share
 * fieldOf to type into the search field, and take a visible "Favourite" button as the sign that
 * games have loaded. The favourites scene opens the same page before and after starring games, so
 * its order of steps matters.
 */
import type { Page } from "playwright-core";
import { button, buttonOf, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

/**
 * Finds the search field of the open page: the last one, since the pages below have search fields, too.
 */
const fieldOf = (page: Page) =>
  page.getByRole("textbox", { name: "Search" }).filter({ visible: true }).last();

export const casinoSearchScenes: Readonly<Record<string, Scene>> = {
  casinoProviders: {
    async play({ page, openPage, take }) {
      await openPage("CasinoProvidersPage", { lobby: "slots" });
      await buttonOf(page, "Brass Games").click();
      await button(page, "Quill Works").click();
      await take("picked");
      await button(page, "Show games").click();
      await text(page, "Quill Works").waitFor();
      await button(page, "Favourite").first().waitFor();
      await take("games");
      await fieldOf(page).fill("card");
      // The optional "s" lets a single result pass, too: both "1 game for" and "12 games for"
      // match. The searches below ask for the plural.
      await text(page, /games? for/).waitFor();
      await take("found");
    },
  },
  casinoSearch: {
    async play({ page, openPage, take }) {
      await openPage("SearchPage", { section: "casino" });
      await button(page, "Favourite").first().waitFor();
      await take("empty");
      await fieldOf(page).fill("roulette");
      await text(page, /games for/).waitFor();
      await take("found");
      await fieldOf(page).fill("zzz");
      await text(page, "No games found").waitFor();
      await take("nothing");
    },
  },
  casinoFavorites: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("FavoritesPage", { kind: "casino" });
      // Has to be taken before the stars are pressed further down, as it shows the page without
      // favourites.
      await take("empty");
      await openPage("SearchPage", { section: "casino" });
      await fieldOf(page).fill("copper");
      await text(page, /games for/).waitFor();
      const stars = page.getByRole("button", { name: "Favourite" }).filter({ visible: true });
      // Presses the first three stars. The list is looked up again for each index, so this relies
      // on a pressed star keeping its name; if it dropped out, star 1 would be the former third
      // one.
      for (const star of [0, 1, 2]) await stars.nth(star).click();
      await take("starred");
      await openPage("FavoritesPage", { kind: "casino" });
      await button(page, "Favourite").first().waitFor();
      await take("full");
    },
  },
};
