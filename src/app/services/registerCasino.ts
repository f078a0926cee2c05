import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Games, lobbies, jackpots and tournaments. */
export function registerCasino(_services: ServiceLocator) {}

export const casinoRows: readonly RootRow[] = [];
