import { pickForSkin } from "./pickForSkin";

/** What differs between brands in how links open. */
export const linkValues = {
  /** A link with this word leads to the poker festival. The app handles it itself, whatever its host. */
  get pokerFestivalWord() {
    return pickForSkin("cash-fest", { rustevolan_ua: "poker-tournaments" });
  },

  /** Players see their achievements on a web site, which the link "achievement" opens. */
  get hasAchievementsSite() {
    return pickForSkin(false, { nalvori_am: true });
  },
};
