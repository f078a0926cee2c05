import { pickForSkin } from "./pickForSkin";

/** What differs between brands on casino pages. */
export const casinoValues = {
  /** By law, the time played and the net win stay visible during a game. */
  get showsGameSession() {
    return pickForSkin(false, { orventesk_dk: true, orventesk_se: true });
  },

  /** Where the country's regulator has its site. Its logo stands beside games or below the login. */
  get regulatorHost() {
    return pickForSkin("", {
      gildorvan_nl: "kansspelautoriteit.nl",
      orventesk_dk: "spillemyndigheden.dk",
      orventesk_se: "spelinspektionen.se",
    });
  },

  /** Above the games of a lobby, buttons lead to tournaments and jackpots. */
  get hasLobbyButtons() {
    return pickForSkin(true, {});
  },

  /** The games' own page has a bar above them, which the app's bar replaces. */
  get hidesGameHeader() {
    return pickForSkin(false, {});
  },

  /** The catalogue's category of the games that many play. */
  get popularCategory() {
    return pickForSkin(95, {});
  },

  /** What the player has played last stands on the home page, not in the lobbies alone. */
  get showsRecentGamesAtHome() {
    return pickForSkin(true, { fenquilo: false });
  },
};
