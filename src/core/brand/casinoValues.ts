import { pickForSkin } from "./pickForSkin";

/** What differs between brands on casino pages. */
export const casinoValues = {
  /** By law, the time played and the net win stay visible during a game. */
  get showsGameSession() {
    return pickForSkin(false, { orventesk_dk: true, orventesk_se: true });
  },

  /**
   * Host of the gambling regulator's site. The regulator's logo is shown beside games or below the
   * login.
   */
  get regulatorHost() {
    return pickForSkin("", {
      gildorvan_nl: "kansspelautoriteit.nl",
      orventesk_dk: "spillemyndigheden.dk",
      orventesk_se: "spelinspektionen.se",
    });
  },

  /** Shows buttons to the tournaments and jackpots above a lobby's games. */
  get hasLobbyButtons() {
    return pickForSkin(true, {});
  },

  /** Hides the header that a casino game's web page has: the app bar replaces it. */
  get hidesGameHeader() {
    return pickForSkin(false, {});
  },

  /** The catalogue's category of popular games. */
  get popularCategory() {
    return pickForSkin(95, {});
  },

  /** Shows the recently played games on the home page, too, not only in the lobbies. */
  get showsRecentGamesAtHome() {
    return pickForSkin(true, { fenquilo: false });
  },
};
