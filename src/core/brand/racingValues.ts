import { pickForSkin } from "./pickForSkin";

/** What differs between brands on the racing pages. */
export const racingValues = {
  /** The most races that the row of upcoming races shows. */
  upcomingRaces: 10,

  /** How many days of racing have a tab. */
  get racingDays() {
    return pickForSkin(10, { rivolo: 6 });
  },

  /** Besides the days, there are tabs for the next races, future races and specials. */
  get hasAllTabs() {
    return pickForSkin(false, { rivolo: true });
  },
};
