/*
 * Joins a `TreeSubscription` with a `SportTreeStore`: the base class and the getters here share
 * one store, so what the subscription writes into it shows up in `games` and `find`.
 */
import type { Backend } from "@/core/backend/Backend";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import type { GameModel } from "./GameModel";
import { SportTreeStore } from "./SportTreeStore";

/** A subscription to games. */
export class SportSubscription extends TreeSubscription {
  constructor(
    backend: Backend,
    private readonly store = new SportTreeStore(),
  ) {
    super(backend, store);
  }

  get games(): readonly GameModel[] {
    return this.store.games;
  }

  find(gameId: number): GameModel | undefined {
    return this.store.find(gameId);
  }
}
