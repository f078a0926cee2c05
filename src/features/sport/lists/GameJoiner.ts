import { type GameFields, GameModel } from "../data/GameModel";

interface Joined<T> {
  readonly base: GameFields;
  readonly result: T;
}

/**
 * Makes whole games of two subscriptions: one knows their names and places, the other their scores
 * and markets. Whatever changed in neither is the same object the next time.
 */
export class GameJoiner {
  private readonly fields = new WeakMap<GameFields, Joined<GameFields>>();
  private readonly games = new WeakMap<GameModel, Joined<GameModel>>();

  /** Games without details yet stay as they are. */
  join(
    games: readonly GameModel[],
    findDetails: (gameId: number) => GameModel | undefined,
  ): readonly GameModel[] {
    return games.map((game) => {
      const details = findDetails(game.id);
      if (!details) return game;
      const base = this.joinFields(game.fields, details.fields);
      const known = this.games.get(details);
      if (known?.base === base) return known.result;
      const result = new GameModel(base, details.markets);
      this.games.set(details, { base, result });
      return result;
    });
  }

  private joinFields(base: GameFields, details: GameFields): GameFields {
    const known = this.fields.get(details);
    if (known?.base === base) return known.result;
    const { info, liveData, score1, score2, textInfo, isBlocked, isLive } = details;
    const { isStatAvailable, marketsCount, sportcastId } = details;
    const live = { info, liveData, score1, score2, textInfo, isBlocked, isLive };
    const result = { ...base, ...live, isStatAvailable, marketsCount, sportcastId };
    this.fields.set(details, { base, result });
    return result;
  }
}
