/*
 * Writes bets straight into the player's map, without the betslip. `pick` describes an outcome of
 * a game in the world, `past` turns it into one of an ended game, and `give` adds the common
 * fields and stores the bet. The caller gets the ids by name.
 */
import { describeOutcome } from "../../sandbox/features/betslip/describeOutcome";
import type { World } from "../../sandbox/World";
import type { JsonObject } from "../../src/core/backend/protocol";

/** Gives "demo" bets of kinds that would take long to place, the latest first. */
export function giveBets(world: World) {
  const { bets } = world.players.get("demo")!;
  const games = [...world.sport.games].map(({ item }) => item);
  const now = world.clock.seconds;
  // Takes the first event of the game's first market. The remainder lets `place` exceed the number
  // of games. Two picks with the same `place` share a `selection_id`, unless `told`, which is
  // spread last, brings another one.
  const pick = (place: number, told: JsonObject = {}): JsonObject => {
    const game = games[place % games.length]!;
    const [market] = game.children.values();
    const [event] = market!.children.values();
    const price = Number(event!.fields.price);
    const outcome = describeOutcome({ event: event!, market: market!, game, price });
    return { ...outcome, selection_id: 1_000_000 + place, ...told };
  };
  /** An outcome of a game that has ended. */
  const past = (place: number, outcome: number, told: JsonObject = {}) => {
    // In seconds: the game started a day ago and ended two hours later, which is 22 hours ago.
    const start = now - 86_400;
    const ended = { game_start_date: start, game_end_time: start + 7200, is_calculated: true };
    return pick(place, { game_id: 90_000_000 + place, outcome, ...ended, ...told });
  };
  const built = { dud_builder_match_id: 7, dud_builder_price: 4.2 };
  const give = (bet: JsonObject) => {
    // Id and time both follow from the number of bets so far. In an empty map, the first bet gets
    // 90417300 and the current time, the second 90417301 and a time one minute earlier. Fields of
    // `bet` replace the defaults.
    const id = 90_417_300 + bets.size;
    bets.set(id, { id, date_time: now - 60 * bets.size, outcome: 0, amount: 10, ...bet });
    return id;
  };
  // The order of these properties is the order of the calls, and so decides the age: `several` is
  // the latest bet, and `half`, the eighth, is seven minutes older.
  return {
    several: give({
      type: 2,
      k: 10.18,
      possible_win: 101.8,
      possible_tax_amount: 2,
      cash_out: 41.3,
      is_custom_cashout_allowed: true,
      events: [
        past(0, 3),
        pick(1, built),
        pick(1, { ...built, selection_id: 5, event_name: "Over 2.5", market_name: "Total goals" }),
        pick(2),
        past(3, 2),
      ],
    }),
    many: give({
      type: 3,
      system_min_count: 12,
      amount: 100_000,
      possible_win: 12_345_678.9,
      events: Array.from({ length: 20 }, (_, place) => pick(place)),
    }),
    won: give({ type: 1, outcome: 3, k: 2.64, payout: 26.4, tax_amount: 1, events: [past(4, 3)] }),
    onHold: give({
      type: 4,
      outcome: -5,
      k: 3,
      is_super_dud: true,
      client_bonus_id: 1,
      bonus_dud_amount: 5,
      is_free_dud_money: true,
      events: [pick(5, { order: 2 }), pick(6, { order: 1 })],
    }),
    built: give({
      type: 50,
      outcome: 0,
      possible_win: 72.5,
      tax_amount: 5,
      dud_details: { fixture: "", price_details: { decimal_price: 7.25 } },
      events: [pick(7, built), pick(7, { ...built, selection_id: 6, event_name: "Over 3.5" })],
    }),
    unknown: give({ type: 99, outcome: 7, events: [past(8, 9)] }),
    race: give({
      type: 1,
      k: -1,
      each_way: true,
      is_bonus_money: true,
      events: [pick(9, { sport_id: 31, coeficient: -1, team2: null })],
    }),
    half: give({
      type: 2,
      outcome: 6,
      k: 3.1,
      payout: 5,
      bonus: 2,
      events: [past(1, 6), past(2, 5)],
    }),
  };
}
