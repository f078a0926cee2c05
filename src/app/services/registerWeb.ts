import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Partners' web pages inside the app. */
export function registerWeb(_services: ServiceLocator) {}

export const webRows: readonly RootRow[] = [];
