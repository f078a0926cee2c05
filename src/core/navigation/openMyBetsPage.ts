import type { Disposer } from "../state/Disposer";
import { isInWebPage } from "./isInWebPage";
import { openPage } from "./openPage";

/** Functions that lead back to the open views of the player's bets; the latest is last. */
let waysBack: readonly (() => void)[] = [];

/** Call it while a main tab, the slip or a page shows the player's bets. Returns a disposer. */
export function registerMyBetsView(goBackThere: () => void): Disposer {
  waysBack = [...waysBack, goBackThere];
  return () => {
    waysBack = waysBack.filter((way) => way !== goBackThere);
  };
}

/**
 * Shows the player's bets: where they are open already, else on a page of their own. So, too, if the way
 * back there would close a game or a payment.
 */
export function openMyBetsPage() {
  const goBackThere = waysBack.at(-1);
  if (goBackThere && !isInWebPage()) goBackThere();
  else openPage("MyBetsPage");
}
