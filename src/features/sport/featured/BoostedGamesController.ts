import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildWinnerGamesRequest } from "@/core/sport/queries/buildWinnerGamesRequest";
import type { BoostedSelectionsController } from "./BoostedSelectionsController";

type Boosts = Pick<BoostedSelectionsController, "status" | "boostedByGame">;

/** The games in which an outcome has a raised price. */
export class BoostedGamesController extends GameListSubscription {
  private gameIds: readonly number[] | undefined;

  /** Whenever other games have boosts, these are asked for. */
  followBoosts({ status, boostedByGame }: Boosts) {
    if (status === "init" || status === "loading") return;
    const former = this.gameIds;
    const gameIds = [...boostedByGame.keys()];
    if (former?.join() === gameIds.join()) return;
    this.gameIds = gameIds;
    if (former) this.refresh();
    else
      this.open({ request: () => buildWinnerGamesRequest("SUBS_BOOSTED_MATCHES", this.gameIds) });
  }
}
