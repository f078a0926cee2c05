import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Starred games, and the player's teams. */
export function registerFavorites(_services: ServiceLocator) {}

export const favoritesRows: readonly RootRow[] = [];
