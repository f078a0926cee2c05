/*
 * Keeps copies of betslips in memory, one map per world, and hands them out by number. Saving
 * resolves each selection to its market, game and competition; loading returns what was saved
 * then.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { listOf } from "./listOf";
import { findOutcome } from "./readBet";
import { refuse } from "./refuse";

interface Booking {
  readonly bets: readonly JsonObject[];
  /** Time of expiry in seconds, on the world's clock. */
  readonly end: number;
}

const week = 7 * 24 * 3600;

/**
 * Booking codes: saves a betslip's bets under a number, by which anybody can load them. Needs no login.
 */
export function bookings(world: World) {
  const kept = new Map<number, Booking>();

  world.command("create_dud_book_v2", ({ bets }) => {
    const booked = listOf(bets)
      .filter(isJsonObject)
      .map(({ DudType: dud_type, Amount: amount, Selections: selections }) => ({
        dud_type,
        amount,
        selections: listOf(selections)
          .filter(isJsonObject)
          .map(({ SelectionId: id }) => {
            // The price is the one at the time of booking and isn't updated when the code is
            // loaded.
            const { event, market, game, price } = findOutcome(world, id);
            const ids = { selection_id: event.id, market_id: market.id, match_id: game.id };
            const competition = game.parent;
            const sport = competition?.parent?.parent;
            return { ...ids, competition_id: competition?.id, sport_id: sport?.id, price };
          }),
      }));
    if (booked.length === 0) throw new Refusal(codes.badRequest);
    // Numbers follow from the map's size: 500,001, then 500,002. This relies on entries staying in
    // the map after they expire; deleting one would give a number out twice.
    const id = 500_001 + kept.size;
    kept.set(id, { bets: booked, end: world.clock.seconds + week });
    return { details: { Id: id } };
  });

  world.command("get_booking_by_id_v2", ({ booking_id: id }) => {
    const booking = kept.get(Number(id));
    if (!booking) throw refuse("ObjectNotFound");
    // An expired booking is answered with a text in details instead of an object, and not with a
    // refusal.
    if (booking.end <= world.clock.seconds) return { details: "This booking has expired." };
    return { details: { id, bets: booking.bets } };
  });
}
