export const racingSports: readonly number[] = [31, 180, 153, 184];

/** Races have pages, lists and markets of their own. */
export const isRacingSport = (sportId: number): boolean => racingSports.includes(sportId);
