/*
 * Registers the casino's HTTP routes on the world and hands one lazily built catalog to the
 * features that need it. Lists of games go through filterGames, which picks by ids or by view and
 * query, and then through itemOf, which lays the faulty fields over the real ones. Most lists
 * exist under two paths, with and without a view.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import { Catalog, type CatalogGame } from "../casino/Catalog";
import { catalogRoot, pageOf } from "../casino/catalogPages";
import { drawGame } from "../casino/drawings";
import { lazy } from "../lazy";
import { Refusal } from "../Refusal";
import type { HttpHandler } from "../Routes";
import type { World } from "../World";
import { casinoGame } from "./casino/game";
import { casinoJackpots } from "./casino/jackpots";
import { casinoProducts, findMaker } from "./casino/products";
import { casinoRecommended } from "./casino/recommended";
import { casinoSearch } from "./casino/search";
import { casinoTournaments } from "./casino/tournaments";
import { casinoWins } from "./casino/wins";

/** Faulty fields for a few games, to test that the app copes with them. */
const broken: Readonly<Record<number, JsonObject>> = {
  5211: { name: 17 },
  1030: { webpSrc: null },
  1045: { types: null },
};

/** The casino. Requests for its catalog with view 28 get the live tables, all others the slots. */
export function casino(world: World) {
  const catalog = lazy(() => new Catalog(world.random("casino")));
  world.nameGame = (id) => catalog().findByEitherId(id)?.name;
  casinoGame(world);
  casinoRecommended(world, catalog);
  casinoWins(world, catalog);
  casinoTournaments(world, catalog);
  casinoSearch(world);
  casinoJackpots(world, catalog);
  casinoProducts(world);

  // Without a view in the path, `segments.view` is undefined, so viewOf falls back to the slots.
  const addViews = (path: string, respond: HttpHandler) => {
    world.route("GET", `${catalogRoot}/${path}`, respond);
    world.route("GET", `${catalogRoot}/views/:view/${path}`, respond);
  };
  const viewOf = (view: string | undefined) => (view === "28" ? "live" : "slots");

  addViews("categories", ({ segments }) =>
    catalog().categories[viewOf(segments.view)].map((category) => ({ ...category })),
  );
  addViews("providers", ({ segments }) => {
    // Games refer to their provider by its index in the catalog's list, so the indexes used in
    // this view decide which providers are returned.
    const used = new Set(ofView(catalog(), viewOf(segments.view)).map(({ provider }) => provider));
    return catalog().providers.filter((_, index) => used.has(index));
  });
  const gamesPage: HttpHandler = ({ segments, query }) =>
    pageOf(filterGames(catalog(), viewOf(segments.view), query), segments.page, itemOf);
  addViews("games/pages/:page", gamesPage);
  addViews("games/search/pages/:page", gamesPage);

  // The view matters only if `ids` is missing, as filterGames ignores it otherwise.
  world.route("GET", `${catalogRoot}/games/by-ids`, ({ query }) =>
    filterGames(catalog(), "slots", query).map(itemOf),
  );
  world.route("GET", `${catalogRoot}/games/:game`, ({ segments }) => {
    const game = catalog().find(Number(segments.game));
    if (!game) throw new Refusal(404, { message: "Not found" });
    return itemOf(game);
  });
  addViews("games", ({ segments, query }) => {
    const games = filterGames(catalog(), viewOf(segments.view), query);
    return games.slice(0, Number(query.get("limit") ?? 100)).map(itemOf);
  });

  world.route("GET", "/pictures/casino/:number", ({ segments }) =>
    drawGame(Number(segments.number)),
  );
}

/**
 * The faulty fields come last so that they win. Other games have no entry, and spreading undefined
 * adds nothing.
 */
const itemOf = (game: CatalogGame): JsonObject => ({ ...game.item, ...broken[game.id] });

const ofView = (catalog: Catalog, view: CatalogGame["view"]) =>
  catalog.games.filter((game) => game.view === view);

function filterGames(catalog: Catalog, view: CatalogGame["view"], query: URLSearchParams) {
  // With `ids`, all other filters are skipped. The result keeps the order of the ids, unknown ones
  // drop out, and a repeated id gives its game twice.
  const ids = query.get("ids")?.split(",").map(Number);
  if (ids) return ids.flatMap((id) => catalog.findByEitherId(id) ?? []);
  // A missing category is null and matches every game, while an empty one becomes 0.
  const category = query.get("category");
  // Short names become full ones here, because the filter compares with the provider's name.
  const providers = query.get("provider")?.split(",").map(findMaker);
  const name = query.get("name")?.toLowerCase();
  return ofView(catalog, view).filter(
    (game) =>
      (category === null || game.categories.includes(Number(category))) &&
      (!providers || providers.includes(String(catalog.providers[game.provider]?.name))) &&
      (!name || game.name.toLowerCase().includes(name)),
  );
}
