/*
 * Takes players' requests for a bonus and grants them after a delay. A new request is stored as in
 * process; when the clock's timer fires, the gift for its source goes into the player's bonus book
 * and the request is marked as granted. The requests are kept per player, latest first, and their
 * list is replaced and never changed in place.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import type { BonusTerms } from "./BonusBook";

/**
 * Extends JsonObject because the requests are sent to the app just as they are stored.
 */
interface BonusRequest extends JsonObject {
  readonly Id: number;
  readonly BonusSource: number;
  readonly State: number;
  readonly Created: number;
  readonly Modified: number;
  readonly Type: number;
}

const states = { inProcess: 0, granted: 1, cancelled: 2 } as const;

const sources = { sport: 1, casino: 2 } as const;

const token = "KZQ";
const day = 24 * 3600;

/** Milliseconds until a request is granted. */
const decisionComes = 10_000;

/**
 * Keyed by the source's code. The lookup also checks the command's parameter, since a source
 * without a gift is refused.
 */
const gifts: Readonly<Record<number, BonusTerms>> = {
  [sources.sport]: { kind: "free bet", definition: 75, name: "The bet you asked for", amount: 50 },
  [sources.casino]: {
    kind: "wagering",
    definition: 85,
    name: "The casino bonus you asked for",
    amount: 100,
    toWager: 1000,
  },
};

/**
 * Bonus requests, for players with an account in the site's crypto token. They can have one open request
 * for sport and one for the casino.
 */
export function bonusRequests(world: World) {
  let lastId = 300;
  const requests = new WeakMap<Player, readonly BonusRequest[]>();
  const requestsOf = (player: Player) => requests.get(player) ?? [];

  // Puts the request in front, so callers have to add older ones first. The first id is 301.
  function add(player: Player, source: number, state: number, time: number): BonusRequest {
    const times = { Created: time, Modified: time };
    const request = { Id: ++lastId, BonusSource: source, State: state, Type: 1, ...times };
    requests.set(player, [request, ...requestsOf(player)]);
    return request;
  }

  // Example requests for one demo player, skipped if there is no such player. They are only
  // records: the granted one adds no bonus to the book.
  const past = world.players.get("demo-wallets-kzq");
  if (past) {
    const now = world.clock.seconds;
    add(past, sources.sport, states.cancelled, now - 3 * day);
    add(past, sources.casino, states.granted, now - day);
  }

  world.command("create_client_bonus_request", ({ bonus_source: source }, connection) => {
    const player = playerOf(connection);
    const gift = gifts[Number(source)];
    if (!gift || player.profile.fields.currency !== token) throw new Refusal(codes.badRequest);
    // Only a request in process stands in the way. After it is granted, the player can ask again.
    const isAsked = requestsOf(player).some(
      ({ BonusSource, State }) => BonusSource === source && State === states.inProcess,
    );
    if (isAsked) throw refuse("InvalidBonusState");
    const { Id: id } = add(player, Number(source), states.inProcess, world.clock.seconds);
    // The list is read again when the timer fires, as the player may have added a request for the
    // other source meanwhile. The id finds the right entry, wherever it is by then.
    world.clock.after(decisionComes, () => {
      player.bonuses.give(gift);
      const granted = { State: states.granted, Modified: world.clock.seconds };
      requests.set(
        player,
        requestsOf(player).map((one) => (one.Id === id ? { ...one, ...granted } : one)),
      );
    });
    return { result: 0 };
  });

  // The dates in this request are in milliseconds, unlike in other commands. Those in the answer are in
  // seconds.
  world.command("get_client_bonus_requests", ({ from_date, to_date }, connection) => {
    // Both dates are required, and a date sent as text is refused too.
    if (typeof from_date !== "number" || typeof to_date !== "number") {
      throw new Refusal(codes.badRequest);
    }
    // Created is in seconds and is multiplied to match the parameters: 1,700,000,000 is compared
    // as 1,700,000,000,000. Both ends are included.
    const isBetween = ({ Created: time }: BonusRequest) =>
      time * 1000 >= from_date && time * 1000 <= to_date;
    return { details: requestsOf(playerOf(connection)).filter(isBetween) };
  });
}
