import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Bonuses and what else a player earns. */
export function registerRewards(_services: ServiceLocator) {}

export const rewardsRows: readonly RootRow[] = [];
