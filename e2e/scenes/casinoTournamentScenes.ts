/*
 * Shows the tournament lists, one tournament from its games to its rules, and a tournament that is
 * gone. In the middle scene, the player joins on the way, so the leaderboard comes after that
 * step.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const casinoTournamentScenes: Readonly<Record<string, Scene>> = {
  tournaments: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("TournamentsPage", { place: "home" });
      await text(page, "Weekend of Multiples").waitFor();
      await take("sport");
      // Matches the beginning of the name, so anything after "Casino" in the tab's label doesn't
      // matter.
      await tab(page, /^Casino/).click();
      await text(page, "Copper Comet Championship").waitFor();
      await take("casino");
      await button(page, /filter/i).click();
      await text(page, "Buy-in").waitFor();
      await take("filters");
    },
  },
  tournament: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("TournamentDetailsPage", { tournamentId: 71 });
      await text(page, "Copper Comet Championship").waitFor();
      await take("games");
      await tab(page, "Prizes").click();
      await text(page, "50%").waitFor();
      await take("prizes");
      // This press brings up the question, and the next "Join" answers it. Waiting for the
      // question in between keeps the second press from coming too early.
      await button(page, "Join").click();
      await text(page, "Join this tournament?").waitFor();
      await take("question");
      await button(page, "Join").click();
      await text(page, "Joined").waitFor();
      await tab(page, "Leaderboard").click();
      // Waits for the player's own row, which is why the scene joins before it opens the
      // leaderboard.
      await text(page, "You").waitFor();
      await take("leaderboard");
      await tab(page, "Rules").click();
      await take("rules");
    },
  },
  tournamentGone: {
    async play({ page, openPage, take }) {
      await openPage("TournamentDetailsPage", { tournamentId: 5 });
      await text(page, "This tournament is gone").waitFor();
      await take("gone");
    },
  },
};
