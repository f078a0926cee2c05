import type { Backend } from "@/core/backend/Backend";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import type { ListedGame } from "./compareGames";
import type { GameModel } from "./GameModel";
import type { HeadMarketFilter } from "./HeadMarketFilter";
import { SportTreeStore } from "./SportTreeStore";

type Games = readonly ListedGame[];

/**
 * Subscribes to the games of a list. `games` only changes when games are added, removed or reordered;
 * each card reads its own game with `find`. So a new price re-renders one card, not the list.
 */
export class GameListSubscription extends TreeSubscription {
  /** Which main market the cards show. */
  headMarketFilter: HeadMarketFilter = "winner";
  private listed: Games | undefined;
  private arranged: Games = [];

  /** `arrange` can filter and reorder the games. */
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

  /** The game's latest data, with score and prices. */
  find(gameId: number): GameModel | undefined {
    return this.store.find(gameId);
  }

  /** Call it when `arrange` would give another result. */
  rearrange() {
    this.listed = undefined;
    this.notify();
  }

  readonly setHeadMarketFilter = (filter: HeadMarketFilter) => {
    this.headMarketFilter = filter;
    this.notify();
  };
}

/** Sorts by start time, the next game first. */
export const byStart = (games: Games): Games =>
  [...games].sort((a, b) => a.startTs - b.startTs || a.id - b.id);
