import { pickForSkin } from "./pickForSkin";

/** What differs between brands in how links open. */
export const linkValues = {
  /** A link with this word stays in the app, wherever it leads: it's the poker festival. */
  get pokerFestivalWord() {
    return pickForSkin("cash-fest", { rustevolan_ua: "poker-tournaments" });
  },

  /** The achievements have a site of their own, and a link that is only their name. */
  get hasAchievementsSite() {
    return pickForSkin(false, { nalvori_am: true });
  },
};
