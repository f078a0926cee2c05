import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** New accounts, and the way back into old ones. */
export function registerRegistration(_services: ServiceLocator) {}

export const registrationRows: readonly RootRow[] = [];
