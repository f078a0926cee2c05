// The backend's codes for tournaments.

const stages = { canceled: -1, finished: 1, running: 2, future: 3, all: 4 } as const;
const types = { classic: 1, ticketBased: 2 } as const;
const products = { casino: 1, sport: 2 } as const;

/** A tournament's stage; "all" is only for filters. */
export type Stage = keyof typeof stages;
/** Classic ones are free, for others players buy a ticket. */
export type TypeId = keyof typeof types;
export type TournamentType = keyof typeof products;

export const tournamentStatusCode = (stage: Stage): number => stages[stage];
export const typeIdCode = (type: TypeId): number => types[type];
export const productTypeId = (type: TournamentType): number => products[type];

const nameIn =
  <Codes extends object>(codes: Codes) =>
  (code: number) =>
    Object.entries(codes).find(([, known]) => known === code)?.[0] as keyof Codes | undefined;

/** Return `undefined` for an unknown code. */
export const stageOf = nameIn(stages);
export const typeIdOf = nameIn(types);
