import type { Backend } from "@/core/backend/Backend";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import type { ListedGame } from "./compareGames";
import type { GameModel } from "./GameModel";
import type { HeadMarketFilter } from "./HeadMarketFilter";
import { SportTreeStore } from "./SportTreeStore";

type Games = readonly ListedGame[];

/**
 * The games of one list, kept current. The list changes when games come, go or move, and at no other
 * time: each card reads its own game with `find`. So a new price costs a card, not a list.
 */
export class GameListSubscription extends TreeSubscription {
  /** Which main market the cards show. */
  headMarketFilter: HeadMarketFilter = "winner";
  private listed: Games | undefined;
  private arranged: Games = [];

  /** `arrange` leaves games out, or puts them in another order than that of the sports programme. */
  constructor(
    backend: Backend,
    private readonly arrange: (games: Games) => Games = (games) => games,
    private readonly store = new SportTreeStore(),
  ) {
    super(backend, store);
  }

  get games(): Games {
    if (this.listed !== this.store.listed) {
      this.listed = this.store.listed;
      this.arranged = this.arrange(this.listed);
    }
    return this.arranged;
  }

  /** A game as it is at this moment, with its score and prices. */
  find(gameId: number): GameModel | undefined {
    return this.store.find(gameId);
  }

  /** For when `arrange` has changed its mind. */
  rearrange() {
    this.listed = undefined;
    this.notify();
  }

  readonly setHeadMarketFilter = (filter: HeadMarketFilter) => {
    this.headMarketFilter = filter;
    this.notify();
  };
}

/** The next games first. */
export const byStart = (games: Games): Games =>
  [...games].sort((a, b) => a.startTs - b.startTs || a.id - b.id);
