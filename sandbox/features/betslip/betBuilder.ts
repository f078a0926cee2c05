/*
 * Answers questions about combining outcomes within a game without placing anything. Requested
 * selections are turned into outcomes of the world's games, and priceTogether decides whether and
 * at what price they go together. The same judgement serves both the total price and the list of
 * markets, so the two agree. A further command suggests favourites from games that haven't begun.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import type { Outcome } from "./Bet";
import { listOf } from "./listOf";
import { isBuildable, priceTogether } from "./priceTogether";
import { findOutcome } from "./readBet";

/** Prices combinations of outcomes of one game, and lists the markets that go with the chosen ones. */
export function betBuilder(world: World) {
  const readOutcomes = (picks: Json | undefined): readonly Outcome[] =>
    listOf(picks).map((pick) =>
      findOutcome(world, isJsonObject(pick) ? pick.SelectionId : undefined),
    );

  world.command("get_dud_builder_markets_v2", ({ dud_builder_markets: matches }) => ({
    details: listOf(matches)
      .filter(isJsonObject)
      .map(({ MatchId, Selections }) => {
        const game = [...world.sport.games].find(({ item }) => item.id === MatchId)?.item;
        if (!game) throw new Refusal(codes.badRequest);
        return { MatchId, DudBuilderMarkets: describeMarkets(game, readOutcomes(Selections)) };
      }),
  }));

  world.command("get_dud_builder_odds", ({ selections }) => {
    const outcomes = readOutcomes(selections);
    // A single rejected outcome makes the whole price 0, and RejectedIds tells which one to take
    // out. OddsPerMatch has one entry, for the first outcome's game, and without selections its
    // MatchId is undefined.
    const rejected = outcomes.filter((one) => !isBuildable(one) || one.price === 0);
    const Odd = rejected.length > 0 ? 0 : priceTogether(outcomes);
    return {
      result: 0,
      details: {
        OddsPerMatch: [{ MatchId: outcomes[0]?.game.id, Odd }],
        TotalOdd: Odd,
        RejectedIds: rejected.map(({ event }) => event.id),
      },
    };
  });

  world.command("get_fake_markets", () => {
    const coming = [...world.sport.games].filter(
      ({ sport, isComing }) => sport.id === 1 && isComing,
    );
    return { details: coming.slice(0, fakeCount).map(({ item }) => describeFavourite(item)) };
  });
}

const fakeCount = 3;

const describeMarkets = (game: Item, chosen: readonly Outcome[]): readonly JsonObject[] =>
  [...game.children.values()]
    .filter((market) => isBuildable({ market }))
    .map((market) => ({
      Kind: market.fields.market_type,
      NameNumber: market.fields.base,
      Events: [...market.children.values()].map((event) => {
        const { type_1: Kind, name: Name, type_id: SelectionTypeId } = event.fields;
        const outcome = { event, market, game, price: Number(event.fields.price ?? 0) };
        // Leaves out the event itself, so that a chosen one isn't combined with itself. With A and
        // B chosen, A is tried with B, and a new C with both.
        const others = chosen.filter((one) => one.event !== event);
        // K is the outcome's own price, not the combined one; 0 marks an outcome that doesn't go
        // with the others.
        const K = priceTogether([...others, outcome]) > 0 ? outcome.price : 0;
        return { Kind, Name, K, SelectionId: event.id, MarketId: market.id, SelectionTypeId };
      }),
    }));

function describeFavourite(game: Item): JsonObject {
  const { team1_name: Team1Name, team2_name: Team2Name, is_live: isLive } = game.fields;
  const [market] = game.children.values();
  // A missing price or one of 0 counts as infinite, or it would sort first and pass for the
  // favourite. Of 2, 3.4 and 4, the outcome at 2 is chosen.
  const priceOf = ({ fields }: Item) => Number(fields.price) || Number.POSITIVE_INFINITY;
  const [event] = [...(market?.children.values() ?? [])].sort((a, b) => priceOf(a) - priceOf(b));
  return {
    CompetitionId: game.parent?.id,
    SelectionId: event?.id,
    MarketId: market?.id,
    IsLive: isLive === 1,
    MarketName: market?.fields.name,
    SelectionName: event?.fields.name,
    SelectionPrice: event?.fields.price,
    Team1Name,
    Team2Name,
  };
}
