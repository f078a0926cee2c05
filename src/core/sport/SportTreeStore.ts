import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import type { SubscribedTree } from "@/core/backend/TreeSubscription";
import { compareGames, type ListedGame } from "./compareGames";
import { GameModel, type GamePlace } from "./GameModel";
import { GameReader } from "./GameReader";
import { hasSameValues } from "./hasSameValues";
import type { ReadItem } from "./ItemReader";
import {
  mergeSubscriptionDelta,
  type PricePath,
  resetPriceChangeStatus,
} from "./mergeSubscriptionDelta";
import { readCompetitionModel, readRegionModel, readSportModel } from "./treeModels";

type Changes = Map<number, GameModel | undefined>;

type PlaceLevel = keyof GamePlace;
type PlaceModel = GamePlace[PlaceLevel];

type PlaceIds = { readonly [Level in PlaceLevel]?: { readonly id: number } };

const below = { sport: "region", region: "competition", competition: "game" } as const;

const readers: Readonly<Record<PlaceLevel, ReadItem<PlaceModel>>> = {
  sport: readSportModel,
  region: readRegionModel,
  competition: readCompetitionModel,
};

/**
 * The sport data of one subscription, and its games. A push costs what it names: every game, market
 * and selection that it leaves alone stays the same object.
 */
export class SportTreeStore implements SubscribedTree {
  /** In the order of the lists. It changes when games come, go or move, and at no other time. */
  listed: readonly ListedGame[] = [];
  private tree: JsonMap = {};
  private movedPrices: readonly PricePath[] = [];
  private readonly reader = new GameReader();
  private readonly models = new Map<number, GameModel>();
  private readonly places = new Map<number, ListedGame>();
  /** The models of sports, regions and competitions, by their maps in the tree. */
  private placeModels = new WeakMap<JsonMap, PlaceModel>();

  /** In the order of the lists. */
  get games(): readonly GameModel[] {
    return this.listed.flatMap(({ id }) => this.models.get(id) ?? []);
  }

  get isEmpty(): boolean {
    return this.models.size === 0;
  }

  find(gameId: number): GameModel | undefined {
    return this.models.get(gameId);
  }

  /** Starts anew with a subscription's first answer. */
  replaceAll(tree: JsonMap) {
    this.tree = tree;
    this.movedPrices = [];
    this.placeModels = new WeakMap();
    // What the tree doesn't name any more is gone.
    const changes: Changes = new Map(Array.from(this.models.keys(), (id) => [id, undefined]));
    this.readLevel("sport", tree, tree, {}, changes);
    this.apply(changes);
  }

  /**
   * Merges a push. After one that doesn't fit the tree, which is an error, all games are as before
   * and only a new first answer helps.
   */
  applyUpdate(delta: JsonMap) {
    const changes: Changes = new Map();
    const settled = resetPriceChangeStatus(this.tree, this.movedPrices);
    this.movedPrices = mergeSubscriptionDelta(this.tree, delta);
    this.readLevel("sport", this.tree, settled, {}, changes);
    this.readLevel("sport", this.tree, delta, {}, changes);
    this.apply(changes);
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
      const former = isMap(item) ? this.placeModels.get(item) : undefined;
      const model = this.readPlace(level, items, key, former, delta);
      if (!isMap(item) || !isMap(delta) || !model) {
        this.removeBeneath({ ...above, [level]: { id: Number(key) } }, changes);
        continue;
      }
      const place = { ...above, [level]: model };
      // Whatever lies beneath a new one, or one that makes sense again, is new as well.
      const news = former ? delta : item;
      if (level === "competition") this.readGames(item, news, place as GamePlace, changes);
      else this.readLevel(below[level] as PlaceLevel, item, news, place, changes);
      if (former && former !== model) this.moveBeneath(level, place, changes);
    }
  }

  private readPlace(
    level: PlaceLevel,
    items: JsonMap,
    key: string,
    former: PlaceModel | undefined,
    delta: JsonMap[string],
  ): PlaceModel | undefined {
    const item = items[key];
    if (!isMap(item) || !isMap(delta)) return undefined;
    if (former && Object.keys(delta).every((name) => name === below[level])) return former;
    const model = this.reader.read(items, key, readers[level]);
    if (former && model && hasSameValues(former, model)) return former;
    if (model) this.placeModels.set(item, model);
    else this.placeModels.delete(item);
    return model;
  }

  private readGames(parent: JsonMap, parentDelta: JsonMap, place: GamePlace, changes: Changes) {
    const items = parent.game;
    const deltas = parentDelta.game;
    if (!isMap(items)) return this.removeBeneath(place, changes);
    if (!isMap(deltas)) return;
    for (const key of Object.keys(deltas)) {
      const delta = deltas[key];
      const current = this.current(Number(key), changes);
      // A push may move a game: it goes from one competition and comes in another, in any order.
      const known = current && isBeneath(current, place) ? current : undefined;
      const game = this.reader.read(items, key, (map, id) =>
        this.reader.readGame(map, id, place, known, isMap(delta) ? delta : undefined),
      );
      if (game || known) changes.set(Number(key), game);
    }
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
    return Array.from(this.models.keys()).flatMap((id) => {
      const game = this.current(id, changes);
      return game && isBeneath(game, place) ? [game] : [];
    });
  }

  /** Most pushes leave every game at its place in the list. */
  private apply(changes: Changes) {
    let hasMoves = false;
    for (const [id, game] of changes) {
      const place = this.places.get(id);
      if (game) this.models.set(id, game);
      else this.models.delete(id);
      if (game ? place && isSamePlace(place, game.fields) : !place) continue;
      hasMoves = true;
      if (game) this.places.set(id, game.fields);
      else this.places.delete(id);
    }
    if (hasMoves) this.listed = [...this.places.values()].sort(compareGames);
  }
}

const isBeneath = ({ fields }: GameModel, place: PlaceIds) =>
  (Object.keys(place) as PlaceLevel[]).every((level) => fields[level].id === place[level]?.id);

const isSamePlace = (one: ListedGame, other: ListedGame) =>
  one === other ||
  (one.startTs === other.startTs &&
    one.type === other.type &&
    hasSameValues(one.sport, other.sport) &&
    hasSameValues(one.region, other.region) &&
    hasSameValues(one.competition, other.competition));

/** The games of a whole tree, as a store that was just filled with it has them. */
export function parseSportTree(tree: JsonMap): readonly GameModel[] {
  const store = new SportTreeStore();
  store.replaceAll(tree);
  return store.games;
}
