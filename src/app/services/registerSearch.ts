import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Games found while typing. */
export function registerSearch(_services: ServiceLocator) {}

export const searchRows: readonly RootRow[] = [];
