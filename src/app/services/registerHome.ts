import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The page that the site's editors arrange. */
export function registerHome(_services: ServiceLocator) {}

export const homeRows: readonly RootRow[] = [];
