/*
 * Lets players act on the bonuses they hold, and lets a tester hand out new ones. The three
 * commands look the bonus up with find, refuse if its state or terms don't allow the step, and
 * only then change the bonus book. Selling also books money to the player. The HTTP route skips
 * find and adds a bonus to the book of the player named in the path.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { cutCents } from "../betslip/payOut";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import type { Bonus, BonusKind, BonusTerms } from "./BonusBook";

const identityNeeded = "3096";

/**
 * The type BonusKind doesn't exist at run time, so the route checks a posted kind against this
 * list.
 */
const kinds: readonly BonusKind[] = ["free bet", "boost", "wagering", "free spins"];

/** Commands to claim, sell and give up bonuses. */
export function bonusOrders(world: World) {
  // The client_bonus_id decides, as several bonuses can share a definition. A bonus_id is
  // optional, but if sent it must be the definition of that same bonus.
  function find({ bonuses }: Player, params: JsonObject): Bonus {
    const bonus = bonuses.find(params.client_bonus_id);
    const isMeant = params.bonus_id === undefined || params.bonus_id === bonus?.definition;
    if (!bonus || !isMeant) throw refuse("BonusNotFound");
    return bonus;
  }

  world.command("claim_bonus", (params, connection) => {
    const player = playerOf(connection);
    const { bonuses } = player;
    const bonus = find(player, params);
    if (bonuses.stateOf(bonus) !== "offered") throw refuse("ClientHasAcceptedBonus");
    if (bonuses.isExpired(bonus)) throw refuse("PartnerBonusNotInValidPeriod");
    // `false` means that a check was passed. Players who never needed one have no such field, and still
    // have to pass it.
    const isProved = player.profile.fields.is_client_restricted === false;
    if (bonus.needsIdentity && !isProved) throw refuse(identityNeeded);
    // Stores a copy that remembers how many transactions there were. Only later stakes and
    // deposits count for the bonus.
    bonuses.claim(bonus);
    return { result: 0 };
  });

  world.command("cancel_bonus", (params, connection) => {
    const player = playerOf(connection);
    const bonus = find(player, params);
    // An offer that was never claimed can't be given up, nor can a free bet, which can be sold if
    // it has a divisor.
    const isHeld = player.bonuses.stateOf(bonus) !== "offered";
    if (!isHeld || bonus.kind === "free bet") throw refuse("InvalidBonusState");
    player.bonuses.remove(bonus, `bonus ${bonus.id} given up`);
    return { result: 0 };
  });

  world.command("convert_free_dud_to_money", (params, connection) => {
    const player = playerOf(connection);
    const bonus = find(player, params);
    // A bonus without a divisor can't be sold. The state isn't asked for: remove first claims a
    // bonus that is still offered, so the history shows its amount coming and going.
    if (!bonus.divisor || player.bonuses.isExpired(bonus)) throw refuse("InvalidBonusState");
    // A free bet of 20 with a divisor of 2.5 is worth 8.
    const worth = cutCents(bonus.amount / bonus.divisor);
    player.bonuses.remove(bonus, `bonus ${bonus.id} sold`);
    player.book(worth, `free bet ${bonus.id} sold`);
    return { result: 0 };
  });

  // Gives a player a bonus: POST { "kind": "free bet", "amount": 10 }, with any other fields of
  // `BonusTerms`.
  world.route("POST", "/sandbox/players/:username/bonuses", ({ segments, body }) => {
    const player = world.players.get(segments.username ?? "");
    if (!player) throw new Refusal(404, { message: "No such player" });
    const isBonus = isJsonObject(body) && kinds.includes(body.kind as BonusKind);
    if (!isBonus || typeof body.amount !== "number") {
      throw new Refusal(400, { message: `Send an amount, and as kind one of: ${kinds.join()}` });
    }
    // The book fills in what the body leaves out: the next id, a definition equal to the id, and
    // an expiry a week from now.
    return { id: player.bonuses.give(body as unknown as BonusTerms).id };
  });
}
