import { siteConfig } from "@/core/config/siteConfig";

/**
 * Runs an action for players who play with the site's own crypto token; others have to switch to it
 * first.
 */
export type TokenCurrencyGuard = (action: () => void) => void;

let guard: TokenCurrencyGuard | undefined;

/** Sets the guard. Without an argument: none. */
export function setTokenCurrencyGuard(next?: TokenCurrencyGuard) {
  guard = next;
}

/**
 * Runs an action that needs the site's own crypto token: through the guard if the site has that token,
 * else directly.
 */
export function guardTokenCurrencySwitch(action: () => void) {
  if (siteConfig().features.kzq) guard?.(action);
  else action();
}
