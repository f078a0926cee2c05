import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The player's bets, and what can be done with them. */
export function registerMyBets(_services: ServiceLocator) {}

export const myBetsRows: readonly RootRow[] = [];
