import type { JsonObject } from "../../../src/core/backend/protocol";
import { forecastKinds, namePlace } from "../racing/forecastKinds";
import type { Bet, Outcome } from "./Bet";
import { describeOutcome } from "./describeOutcome";
import { findBuiltGames, priceTogether } from "./priceTogether";

/**
 * One outcome of a placed bet. In a forecast it has its place in the race, in a bet builder the combined
 * price.
 */
export function describeLeg({ type, order, outcomes }: Bet, outcome: Outcome, turn: number) {
  const forecast = forecastKinds[type];
  const { game } = outcome;
  const built = findBuiltGames(order).has(game.id) && {
    dud_builder_match_id: game.id,
    dud_builder_price: priceTogether(outcomes.filter((one) => one.game === game)),
  };
  const place = forecast && { market_name: namePlace(forecast, turn) };
  return { ...describeOutcome(outcome), ...place, ...built } satisfies JsonObject;
}
