import type { Disposer } from "../state/Disposer";
import { openPage } from "./openPage";

/** The ways back to pages that show the bets, the latest last. */
let waysBack: readonly (() => void)[] = [];

/** A main tab, the slip or a page shows the player's bets until the returned end. */
export function offerMyBets(goBackThere: () => void): Disposer {
  waysBack = [...waysBack, goBackThere];
  return () => {
    waysBack = waysBack.filter((way) => way !== goBackThere);
  };
}

/** Shows the player's bets: where they are open already, else on a page of their own. */
export function openMyBetsPage() {
  const goBackThere = waysBack.at(-1);
  if (goBackThere) goBackThere();
  else openPage("MyBetsPage");
}
