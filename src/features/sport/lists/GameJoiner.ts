import { type GameFields, GameModel } from "@/core/sport/GameModel";

interface Joined {
  readonly base: GameFields;
  readonly details: GameModel;
  readonly result: GameModel;
}

/**
 * Makes whole games of two subscriptions: one knows their names and places, the other their scores
 * and markets. Whatever changed in neither is the same object the next time.
 */
export class GameJoiner {
  private readonly joined = new Map<number, Joined>();

  /** A game without details stays as it is. */
  join(game: GameModel, details: GameModel | undefined): GameModel {
    const { id, fields: base } = game;
    if (!details) {
      this.joined.delete(id);
      return game;
    }
    const known = this.joined.get(id);
    const isSameBase = known?.base === base;
    if (isSameBase && known.details === details) return known.result;
    const areFieldsSame = isSameBase && known.details.fields === details.fields;
    const fields = areFieldsSame ? known.result.fields : joinFields(base, details.fields);
    const result = new GameModel(fields, details.markets);
    this.joined.set(id, { base, details, result });
    return result;
  }

  /** The game as it was joined last. */
  recall(game: GameModel): GameModel {
    return this.join(game, this.joined.get(game.id)?.details);
  }

  /** Forgets all games but these. */
  keep(games: readonly GameModel[]) {
    const ids = new Set(games.map(({ id }) => id));
    for (const id of this.joined.keys()) if (!ids.has(id)) this.joined.delete(id);
  }
}

function joinFields(base: GameFields, details: GameFields): GameFields {
  const { info, liveData, score1, score2, textInfo, isBlocked, isLive } = details;
  const { isStatAvailable, marketsCount, sportcastId } = details;
  const live = { info, liveData, score1, score2, textInfo, isBlocked, isLive };
  return { ...base, ...live, isStatAvailable, marketsCount, sportcastId };
}
