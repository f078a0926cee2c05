import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** What the site's editors publish: menus, banners, stories. */
export function registerContent(_services: ServiceLocator) {}

export const contentRows: readonly RootRow[] = [];
