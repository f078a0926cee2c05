import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Races, runners and forecasts. */
export function registerRacing(_services: ServiceLocator) {}

export const racingRows: readonly RootRow[] = [];
