import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** How games ended. */
export function registerResults(_services: ServiceLocator) {}

export const resultsRows: readonly RootRow[] = [];
