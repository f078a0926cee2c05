import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Outcome } from "./Bet";

/** An outcome in the format of the bet history. */
export function describeOutcome({ event, market, game, price }: Outcome): JsonObject {
  const competition = game.parent;
  const { name, base } = event.fields;
  return {
    selection_id: event.id,
    MarketId: market.id,
    game_id: game.id,
    competition_id: competition?.id,
    competition_name: competition?.fields.name,
    sport_id: competition?.parent?.parent?.id,
    coeficient: price,
    // With the handicap or total in brackets, as the betslip shows it.
    event_name: base === undefined ? name : `${name}(${base})`,
    basis: base,
    market_name: market.fields.name,
    team1: game.fields.team1_name,
    team2: game.fields.team2_name,
    game_start_date: game.fields.start_ts,
    is_live: game.fields.is_live === 1,
    outcome: 0,
    is_calculated: false,
  };
}
