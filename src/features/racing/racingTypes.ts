/** What races, with the ids of its sports at the backend. */
export const racingTypes = { horseRacing: 31, greyhounds: 184 } as const;

export type RacingTypeEnum = keyof typeof racingTypes;

/** Also future races and specials are about horses. */
export const racingTypeOf = (sportId: number): RacingTypeEnum =>
  sportId === racingTypes.greyhounds ? "greyhounds" : "horseRacing";

/** Neither future races nor specials have any. */
export const hasStartingPrices = (sportId: number): boolean =>
  racingTypes[racingTypeOf(sportId)] === sportId;
