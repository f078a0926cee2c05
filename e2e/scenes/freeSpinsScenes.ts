/*
 * Shows free spins as new, claimed, gone, loading, failed, empty and expired. The first scene
 * walks through a player who has bonuses; the other two log in as the usual player and shape the
 * answer to get_free_spin_bonuses with faults. Those faults are added before the login, so that an
 * early request meets them as well.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

/**
 * A click lands in the middle of an element by default. This one lands 200 pixels from its left
 * edge and 20 from its top, beside the game shown in the card.
 */
const besideGame = { position: { x: 200, y: 20 } };

export const freeSpinsScenes: Readonly<Record<string, Scene>> = {
  free_spins: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-bonus");
      await openPage("FreeSpinsPage");
      await text(page, "20 spins").waitFor();
      await take("new");
      await button(page, "Twenty spins on the house").click(besideGame);
      await text(page, "Dates and number").waitFor();
      await take("details");
      await button(page, "Claim 20 spins").click();
      await text(page, "Claim this bonus?").waitFor();
      await take("question");
      // Declining keeps the bonus unclaimed, so the scene changes nothing for the player.
      await page.getByRole("alertdialog").getByRole("button", { name: "Not now" }).click();
      await button(page, "Back").click();
      await tab(page, "Claimed").click();
      await text(page, "5 spins").waitFor();
      await take("claimed");
      await button(page, "Five spins to warm up").click(besideGame);
      await text(page, "Dates and number").waitFor();
      await take("claimed-details");
      // The player has no spins with this id, which gives the page for a bonus that no longer
      // exists.
      await openPage("FreeSpinsDetailsPage", { id: 1 });
      await text(page, "You no longer have these spins").waitFor();
      await take("gone");
      await changeLanguage(page, "ar_AE");
      await openPage("FreeSpinsPage");
      await text(page, "Five spins to warm up").waitFor();
      await take("arabic");
    },
  },
  free_spins_loading: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      world.faults.add({ kind: "drop", command: "get_free_spin_bonuses" });
      await logIn(page);
      await openPage("FreeSpinsPage");
      // The tab is there although the list isn't: the answer was dropped, so no bonus could be
      // awaited here.
      await tab(page, "New").waitFor();
      await take("new");
    },
  },
  free_spins_states: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      world.faults.add({ kind: "refuse", command: "get_free_spin_bonuses" });
      await logIn(page);
      await openPage("FreeSpinsPage");
      await text(page, "Your free spins didn't load").waitFor();
      await take("failed");
      // "Try again" would be refused once more if the fault stayed.
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "No bonuses right now").waitFor();
      await take("empty");
      await button(page, "Back").click();
      // The end is set 60 seconds before the world's present time, not the computer's, so the
      // bonus has run out when it is given. The page is left first and opened again, to load the
      // list anew.
      world.players.get("demo")?.bonuses.give({
        kind: "free spins",
        amount: 20,
        game: 1012,
        expires: world.clock.seconds - 60,
      });
      await openPage("FreeSpinsPage");
      await text(page, "Expired").waitFor();
      await take("expired");
    },
  },
};
