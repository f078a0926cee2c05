import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";

/** Kinds of races, with the backend's sport ids. */
export const racingTypes = { horseRacing: 31, greyhounds: 184 } as const;

export type RacingTypeEnum = keyof typeof racingTypes;

/** Future races and specials have sports of their own, and count as horse racing. */
export const racingTypeOf = (sportId: number): RacingTypeEnum =>
  sportId === racingTypes.greyhounds ? "greyhounds" : "horseRacing";

/** False for future races and specials. */
export const hasStartingPrices = (sportId: number): boolean =>
  racingTypes[racingTypeOf(sportId)] === sportId;

/**
 * Whether the race is being run, by the backend's word: its start may be late. The word is "Off", or the
 * same in the player's language.
 */
export const isRaceOff = ({ info: { raceStatus } }: GameFields): boolean =>
  raceStatus === "Off" || raceStatus === translate("SPORT.GAME.RACING.TIME_PASSED.TITLE");
