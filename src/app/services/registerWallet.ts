import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Money in, out and between. */
export function registerWallet(_services: ServiceLocator) {}

export const walletRows: readonly RootRow[] = [];
