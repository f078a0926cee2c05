import type { JsonObject } from "@/core/backend/protocol";
import type { SubscribedTree } from "@/core/backend/TreeSubscription";
import { hasSameValues } from "@/core/state/hasSameValues";
import { isJsonObject } from "../parsing/isJsonObject";
import { compareGames, type ListedGame } from "./compareGames";
import { GameModel, type GamePlace, readGameFields } from "./GameModel";
import { GameReader } from "./GameReader";
import type { ReadItem } from "./ItemReader";
import {
  type MovedPrice,
  mergeSubscriptionDelta,
  resetPriceChangeStatus,
} from "./mergeSubscriptionDelta";
import { readCompetitionModel, readRegionModel, readSportModel } from "./treeModels";

type PlaceLevel = keyof GamePlace;

/** The sport, region and competition of a game, as far as they are read. */
type Place = Partial<GamePlace>;

type PlaceIds = { readonly [Level in PlaceLevel]?: { readonly id: number } };

const below = { sport: "region", region: "competition", competition: "game" } as const;

const readers: Readonly<Record<PlaceLevel, ReadItem<GamePlace[PlaceLevel]>>> = {
  sport: readSportModel,
  region: readRegionModel,
  competition: readCompetitionModel,
};

interface StoredGame {
  readonly raw: JsonObject;
  readonly model: GameModel;
  /** The fields by which the game was sorted into the list. */
  readonly listed: ListedGame;
  /** Markets that have changed since the model was read. */
  readonly changedMarkets: Set<string>;
}

const nowhere: Place = {};

/**
 * The sport data of one subscription. A push only costs as much as it changes: every other game, market
 * and selection stays the same object, and prices are read lazily, in `find`.
 */
export class SportTreeStore implements SubscribedTree {
  /** Sorted as lists show them. A new array only when games are added, removed or moved. */
  listed: readonly ListedGame[] = [];
  private tree: JsonObject = {};
  private movedPrices: readonly MovedPrice[] = [];
  private readonly stored = new Map<number, StoredGame>();
  private hasMoves = false;
  private readonly reader = new GameReader();
  /** Keyed by the raw objects of sports, regions and competitions. */
  private readonly places = new WeakMap<
    JsonObject,
    { readonly above: Place; readonly place: Place }
  >();

  /** Sorted as lists show them. */
  get games(): readonly GameModel[] {
    return this.listed.flatMap(({ id }) => this.find(id) ?? []);
  }

  find(gameId: number): GameModel | undefined {
    const game = this.stored.get(gameId);
    if (!game || game.changedMarkets.size === 0) return game?.model;
    const model = this.reader.updateMarkets(game.raw, game.model, game.changedMarkets);
    this.stored.set(gameId, { ...game, model, changedMarkets: new Set() });
    return model;
  }

  /** Takes a subscription's first answer. What was there before is dropped. */
  replaceAll(tree: JsonObject) {
    const former = new Set(this.stored.values());
    this.tree = tree;
    this.movedPrices = [];
    this.readLevel("sport", tree, tree, nowhere);
    for (const game of former) {
      if (this.stored.get(game.model.id) === game) this.remove(game.model.id);
    }
    this.arrange();
  }

  /**
   * Merges a push. Throws if it doesn't fit the tree: all games then stay as they were, and only a new
   * first answer (`replaceAll`) helps.
   */
  applyUpdate(delta: JsonObject) {
    resetPriceChangeStatus(this.movedPrices);
    for (const { path } of this.movedPrices) this.changeMarket(path);
    this.movedPrices = mergeSubscriptionDelta(this.tree, delta);
    this.readLevel("sport", this.tree, delta, nowhere);
    this.arrange();
  }

  /** Reads all items that the delta names, on this level and below. */
  private readLevel(level: PlaceLevel, parent: JsonObject, parentDelta: JsonObject, above: Place) {
    const items = parent[level];
    const deltas = parentDelta[level];
    if (!isJsonObject(items)) return this.removeBeneath(above);
    if (!isJsonObject(deltas)) return;
    for (const key of Object.keys(deltas)) {
      const [item, delta] = [items[key], deltas[key]];
      const former = isJsonObject(item) ? this.places.get(item)?.place : undefined;
      const place = isJsonObject(delta)
        ? this.readPlace(level, items, key, delta, above)
        : undefined;
      if (!isJsonObject(item) || !isJsonObject(delta) || !place) {
        this.removeBeneath({ ...above, [level]: { id: Number(key) } });
        continue;
      }
      // Below a new item, or one that is valid again, everything has to be read, not just the delta.
      const news = former ? delta : item;
      if (level === "competition") this.readGames(item, news, place as GamePlace);
      else this.readLevel(below[level] as PlaceLevel, item, news, place);
      if (former && former !== place) this.moveBeneath(level, place);
    }
  }

  /** The item with the levels above it: the same object until one of them changes. */
  private readPlace(
    level: PlaceLevel,
    items: JsonObject,
    key: string,
    delta: JsonObject,
    above: Place,
  ): Place | undefined {
    const item = items[key];
    if (!isJsonObject(item)) return undefined;
    const known = this.places.get(item);
    const isInPlace = known?.above === above;
    if (isInPlace && hasOnly(delta, below[level])) return known.place;
    const model = this.reader.read(items, key, readers[level]);
    const former = known?.place[level];
    const isSame = model && former && hasSameValues(former, model);
    if (isInPlace && isSame) return known.place;
    const place = model && { ...above, [level]: isSame ? former : model };
    if (place) this.places.set(item, { above, place });
    else this.places.delete(item);
    return place;
  }

  private readGames(parent: JsonObject, parentDelta: JsonObject, place: GamePlace) {
    const items = parent.game;
    const deltas = parentDelta.game;
    if (!isJsonObject(items)) return this.removeBeneath(place);
    if (!isJsonObject(deltas)) return;
    for (const key of Object.keys(deltas)) {
      const [item, delta] = [items[key], deltas[key]];
      const known = this.stored.get(Number(key));
      if (isJsonObject(item) && isJsonObject(delta)) {
        if (known?.raw === item) this.updateGame(items, key, delta, known, place);
        else this.readGame(items, key, place);
      } else if (known && isBeneath(known, place)) {
        // A push may move a game: it's removed from one competition and added to another, in any order.
        // So only remove it if it hasn't moved yet.
        this.remove(known.model.id);
      }
    }
  }

  private readGame(items: JsonObject, key: string, place: GamePlace) {
    const game = this.reader.read(items, key, (raw, id) =>
      this.reader.readGame(raw, readGameFields(raw, id, place)),
    );
    if (game) this.keep(items[key] as JsonObject, game);
    else this.remove(Number(key));
  }

  private updateGame(
    items: JsonObject,
    key: string,
    delta: JsonObject,
    { raw, model, changedMarkets }: StoredGame,
    place: GamePlace,
  ) {
    if (!hasOnly(delta, "market")) {
      const fields = this.reader.read(items, key, (raw, id) => readGameFields(raw, id, place));
      if (!fields) return this.remove(model.id);
      this.keep(raw, new GameModel(fields, model.markets), changedMarkets);
    }
    const { market } = delta;
    if (isJsonObject(market)) for (const id of Object.keys(market)) changedMarkets.add(id);
    else if (market === null) for (const { id } of model.markets) changedMarkets.add(String(id));
  }

  private changeMarket(path: readonly string[]) {
    const [game, market] = ["game", "market"].map((level) => path[path.indexOf(level) + 1] ?? "");
    this.stored.get(Number(game))?.changedMarkets.add(market ?? "");
  }

  private keep(raw: JsonObject, model: GameModel, changedMarkets = new Set<string>()) {
    const former = this.stored.get(model.id)?.listed;
    const stays = former !== undefined && isSamePlace(former, model.fields);
    const listed = stays ? former : model.fields;
    this.stored.set(model.id, { raw, model, listed, changedMarkets });
    if (!stays) this.hasMoves = true;
  }

  private remove(gameId: number) {
    if (this.stored.delete(gameId)) this.hasMoves = true;
  }

  private removeBeneath(place: PlaceIds) {
    for (const game of this.stored.values()) if (isBeneath(game, place)) this.remove(game.model.id);
  }

  /** Passes a changed sport, region or competition on to its games. */
  private moveBeneath(level: PlaceLevel, place: Place) {
    for (const game of this.stored.values()) {
      const { raw, model, changedMarkets } = game;
      if (model.fields[level] === place[level] || !isBeneath(game, place)) continue;
      const fields = { ...model.fields, [level]: place[level] };
      this.keep(raw, new GameModel(fields, model.markets), changedMarkets);
    }
  }

  /** Sorts only if needed: most pushes move no game. */
  private arrange() {
    if (!this.hasMoves) return;
    this.hasMoves = false;
    this.listed = Array.from(this.stored.values(), ({ listed }) => listed).sort(compareGames);
  }
}

const hasOnly = (delta: JsonObject, level: string) =>
  Object.keys(delta).every((key) => key === level);

const isBeneath = ({ model }: StoredGame, place: PlaceIds) =>
  (Object.keys(place) as PlaceLevel[]).every(
    (level) => model.fields[level].id === place[level]?.id,
  );

const isSamePlace = (one: ListedGame, other: ListedGame) =>
  one === other ||
  (one.startTs === other.startTs &&
    one.type === other.type &&
    hasSameValues(one.sport, other.sport) &&
    hasSameValues(one.region, other.region) &&
    hasSameValues(one.competition, other.competition));

/** Reads a whole tree once, without keeping a store. */
export function parseSportTree(tree: JsonObject): readonly GameModel[] {
  const store = new SportTreeStore();
  store.replaceAll(tree);
  return store.games;
}
