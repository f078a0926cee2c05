import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** What the site tells the player: popups, notices, messages. */
export function registerNotices(_services: ServiceLocator) {}

export const noticesRows: readonly RootRow[] = [];
