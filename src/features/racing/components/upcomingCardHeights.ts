import type { RacingTypeEnum } from "../racingTypes";

const header = 60;
const shownRunners = 3;

const heightsFor = (runner: number) => ({ header, runner, card: header + shownRunners * runner });

/** Nothing on these cards moves, whatever comes later: each part has its room from the start. */
export const upcomingCardHeights: Readonly<Record<RacingTypeEnum, ReturnType<typeof heightsFor>>> =
  { horseRacing: heightsFor(74), greyhounds: heightsFor(52) };
