import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { compareGames } from "./compareGames";
import { GameModel, type GamePlace } from "./GameModel";
import {
  mergeSubscriptionDelta,
  type PricePath,
  resetPriceChangeStatus,
} from "./mergeSubscriptionDelta";
import { readGameModel } from "./readGameModel";
import { readCompetitionModel, readRegionModel, readSportModel } from "./treeModels";

type Changes = Map<number, GameModel | undefined>;

type PlaceLevel = keyof GamePlace;

type PlaceIds = { readonly [Level in PlaceLevel]?: { readonly id: number } };

const below = { sport: "region", region: "competition", competition: "game" } as const;

const readers = {
  sport: readSportModel,
  region: readRegionModel,
  competition: readCompetitionModel,
};

/**
 * The sport data of one subscription, and its games in the order of the lists. A push costs what it
 * names: every game, market and selection that it leaves alone stays the same object.
 */
export class SportTreeStore {
  games: readonly GameModel[] = [];
  private tree: JsonMap = {};
  private movedPrices: readonly PricePath[] = [];
  /** Where each game stands in `games`. */
  private positions = new Map<number, number>();
  /** The models of sports, regions and competitions, by their maps in the tree. */
  private places = new WeakMap<JsonMap, GamePlace[PlaceLevel]>();

  /** Starts anew with a subscription's first answer. */
  replaceAll(tree: JsonMap): readonly GameModel[] {
    const changes: Changes = new Map();
    this.tree = tree;
    this.movedPrices = [];
    this.places = new WeakMap();
    this.readLevel("sport", tree, tree, {}, changes);
    this.keep([...changes.values()].filter((game) => game !== undefined).sort(inOrder));
    return this.games;
  }

  /**
   * Merges a push. After one that doesn't fit the tree, which is an error, `games` is as before and
   * only a new first answer helps.
   */
  applyUpdate(delta: JsonMap): readonly GameModel[] {
    const changes: Changes = new Map();
    const settled = resetPriceChangeStatus(this.tree, this.movedPrices);
    this.movedPrices = mergeSubscriptionDelta(this.tree, delta);
    this.readLevel("sport", this.tree, settled, {}, changes);
    this.readLevel("sport", this.tree, delta, {}, changes);
    this.apply(changes);
    return this.games;
  }

  find(gameId: number): GameModel | undefined {
    return this.games[this.positions.get(gameId) ?? -1];
  }

  /** Reads again what the delta names of one level and of all beneath it. */
  private readLevel(
    level: PlaceLevel,
    parent: JsonMap,
    parentDelta: JsonMap,
    above: Partial<GamePlace>,
    changes: Changes,
  ) {
    const items = parent[level];
    const deltas = parentDelta[level];
    if (!isMap(items)) return this.removeBeneath(above, changes);
    if (!isMap(deltas)) return;
    for (const key of Object.keys(deltas)) {
      const [item, delta] = [items[key], deltas[key]];
      if (!isMap(item) || !isMap(delta)) {
        this.removeBeneath({ ...above, [level]: { id: Number(key) } }, changes);
        continue;
      }
      const hasNewFields = Object.keys(delta).some((name) => name !== below[level]);
      if (hasNewFields) this.places.delete(item);
      const place = { ...above, [level]: this.placeOf(level, item) };
      if (level === "competition") this.readGames(item, delta, place as GamePlace, changes);
      else this.readLevel(below[level] as PlaceLevel, item, delta, place, changes);
      if (hasNewFields) this.moveBeneath(level, place, changes);
    }
  }

  private readGames(parent: JsonMap, parentDelta: JsonMap, place: GamePlace, changes: Changes) {
    const items = parent.game;
    const deltas = parentDelta.game;
    if (!isMap(items)) return this.removeBeneath(place, changes);
    if (!isMap(deltas)) return;
    for (const key of Object.keys(deltas)) {
      const [item, delta] = [items[key], deltas[key]];
      const id = Number(key);
      const current = this.current(id, changes);
      // A push may move a game: it goes from one competition and comes in another, in any order.
      const known = current && isBeneath(current, place) ? current : undefined;
      if (isMap(item) && isMap(delta)) changes.set(id, readGameModel(item, place, known, delta));
      else if (known) changes.set(id, undefined);
    }
  }

  private placeOf(level: PlaceLevel, map: JsonMap): GamePlace[PlaceLevel] {
    const known = this.places.get(map);
    if (known) return known;
    const place = readers[level](map);
    this.places.set(map, place);
    return place;
  }

  /** The game with what this push changed so far. */
  private current(id: number, changes: Changes): GameModel | undefined {
    return changes.has(id) ? changes.get(id) : this.find(id);
  }

  private removeBeneath(place: PlaceIds, changes: Changes) {
    for (const game of this.gamesBeneath(place, changes)) changes.set(game.id, undefined);
  }

  /** Hands the new fields of a sport, region or competition to its games. */
  private moveBeneath(level: PlaceLevel, place: Partial<GamePlace>, changes: Changes) {
    for (const game of this.gamesBeneath(place, changes)) {
      if (game.fields[level] === place[level]) continue;
      const fields = { ...game.fields, [level]: place[level] };
      changes.set(game.id, new GameModel(fields, game.markets));
    }
  }

  private gamesBeneath(place: PlaceIds, changes: Changes): readonly GameModel[] {
    return this.games.flatMap(({ id }) => {
      const game = this.current(id, changes);
      return game && isBeneath(game, place) ? [game] : [];
    });
  }

  /** Most pushes leave every game at its place in the list. */
  private apply(changes: Changes) {
    if (changes.size === 0) return;
    const games = [...this.games];
    const moved: GameModel[] = [];
    let hasGaps = false;
    for (const [id, game] of changes) {
      const position = this.positions.get(id);
      const old = position === undefined ? undefined : games[position];
      if (position !== undefined && old && game && compareGames(old.fields, game.fields) === 0) {
        games[position] = game;
        continue;
      }
      if (position !== undefined) {
        delete games[position];
        hasGaps = true;
      }
      if (game) moved.push(game);
    }
    if (!hasGaps && moved.length === 0) {
      this.games = games;
      return;
    }
    // Deleted ones are holes, which `filter` passes over. Few are new: the rest is in order already.
    const rest = games.filter(() => true);
    this.keep(moved.length > 0 ? [...rest, ...moved].sort(inOrder) : rest);
  }

  private keep(games: readonly GameModel[]) {
    this.games = games;
    this.positions = new Map(games.map((game, position) => [game.id, position]));
  }
}

const isBeneath = ({ fields }: GameModel, place: PlaceIds) =>
  (Object.keys(place) as PlaceLevel[]).every((level) => fields[level].id === place[level]?.id);

const inOrder = (a: GameModel, b: GameModel) => compareGames(a.fields, b.fields);

/** The games of a whole tree, as a store that was just filled with it has them. */
export const parseSportTree = (tree: JsonMap): readonly GameModel[] =>
  new SportTreeStore().replaceAll(tree);
