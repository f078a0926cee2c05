import type { Command } from "@/core/backend/protocol";
import type { GameModel } from "@/core/sport/GameModel";

/** The kinds of tabs of a racing page, in their order, with the keys of their titles. */
export const racingTabTitles = {
  nextOff: "RACING.HORSE_RACING.TABS.NEXT_OFF.TITLE",
  racingDay: undefined, // a date
  futureRaces: "RACING.HORSE_RACING.TABS.FUTURE_RACES.TITLE",
  specials: "RACING.HORSE_RACING.TABS.SPECIALS.TITLE",
} as const;

export type RacingTabTypeEnum = keyof typeof racingTabTitles;

export interface RacingDayTab {
  readonly type: RacingTabTypeEnum;
  /** Midnight, in epoch seconds; only days of racing have one. */
  readonly day?: number;
  readonly games: readonly GameModel[];
}

const order = Object.keys(racingTabTitles);

/** Days among themselves stay as they came. */
export const sortRacingTabs = (tabs: readonly RacingDayTab[]): readonly RacingDayTab[] =>
  [...tabs].sort((a, b) => order.indexOf(a.type) - order.indexOf(b.type));

const tabsOnDemand = {
  futureRaces: { sportId: 180, rid: "FUTURE_RACING" },
  specials: { sportId: 153, rid: "SPECIALS_RACING" },
};

/** Asks once for the races of a tab that is filled when it is first opened. */
export function buildRacingTabRequest(
  type: keyof typeof tabsOnDemand,
  racing: "horseRacing" | "greyhounds",
): Command {
  const { sportId, rid } = tabsOnDemand[type];
  return {
    command: "get",
    params: {
      source: "betting",
      what: {
        sport: ["id", "alias"],
        region: ["id", "name", "alias", "order"],
        competition: ["id", "name", "order", "bog"],
        game: ["id", "start_ts", "team1_name", "is_live"],
        market: ["id", "extra_info"],
      },
      where: { sport: { id: sportId }, game: { start_ts: {} } },
      subscribe: false,
    },
    rid: `${rid}_${racing}_${type}`,
  };
}
