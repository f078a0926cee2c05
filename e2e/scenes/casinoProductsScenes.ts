/*
 * Moves through the jackpot pages with their search, then through products that mostly run in an
 * iframe of their own. The second scene starts as a guest and stays logged in after the poker
 * page. For embedded products, a text inside the frame is the sign that they have opened, since
 * the page around them can be ready much earlier.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

/** Jackpots, and casino products with their own pages, such as TV games and virtual sports. */
export const casinoProductsScenes: Readonly<Record<string, Scene>> = {
  jackpots: {
    async play({ page, openPage, take }) {
      await tab(page, "Home").click();
      await text(page, "Nordlume").waitFor();
      await take("home");
      await tab(page, "Casino").click();
      await text(page, "Nordlume").waitFor();
      await take("lobby");
      await openPage("JackpotsPage", { jackpotId: "701" });
      await text(page, "Mega jackpot").waitFor();
      await take("page");
      // A locator is looked up anew at each use, so this one serves for every search below. The
      // filter leaves out hidden text fields.
      const field = page.getByRole("textbox").filter({ visible: true });
      await field.fill("dragons");
      await text(page, /Dragons/).waitFor();
      await take("search");
      await field.fill("no such game");
      await text(page, "No games found").waitFor();
      await take("nothing_found");
      // Empties the search before paging on, so that "Next page" isn't pressed while nothing is
      // found.
      await field.fill("");
      await button(page, "Next page").click();
      await text(page, "Ninth Bell").waitFor();
      await take("one_pool");
      // The second press leads on from the jackpot with one pool to one with none, so the order of
      // these two steps decides which picture is which.
      await button(page, "Next page").click();
      await text(page, "Nothing is in this jackpot yet.").waitFor();
      await take("no_pools");
    },
  },
  products: {
    async play({ page, openPage, take }) {
      await openPage("PokerPage");
      await text(page, "Log in to play").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      // The poker page isn't opened again: after the login, its frame is expected to appear by
      // itself. The last iframe is taken here and below, as frames of earlier pages may still be
      // there.
      await page.frameLocator("iframe").last().getByText("plays for money").waitFor();
      await take("poker");
      await openPage("TvGamesPage");
      await tab(page, "All").waitFor();
      await take("tv_games");
      await openPage("GamesChapterPage");
      await text(page, "Crystal Market").waitFor();
      await take("games_chapter");
      await openPage("VirtualSportsPage", { gameKey: "brassgames" });
      await tab(page, "Brass Games").waitFor();
      await take("virtual_sports");
      await openPage("GamesPage");
      // Reaches virtual sports through the games page this time, while the picture before came
      // from opening the page with a gameKey.
      await button(page, "Virtual sports").click();
      await page.frameLocator("iframe").last().getByText("You play for money").waitFor();
      await take("virtual_site");
      await tab(page, "Brass Games").click();
      await page.frameLocator("iframe").last().getByText("plays for money").waitFor();
      await take("virtual_game");
      await openPage("PinnaclePage");
      await page.frameLocator("iframe").last().getByText("Logged in as").waitFor();
      await take("pinnacle");
    },
  },
};
