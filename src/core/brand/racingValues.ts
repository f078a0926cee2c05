import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in on the racing pages. */
export const racingValues = {
  /** How many of the next races stand side by side. */
  upcomingRaces: 10,

  /** How many days of racing have a tab. */
  get racingDays() {
    return pickForSkin(10, { rivolo: 6 });
  },

  /** Beside the days there are tabs for what starts next, and for bets that take longer. */
  get hasAllTabs() {
    return pickForSkin(false, { rivolo: true });
  },
};
