/*
 * Adds point payouts to three wallet commands by wrapping their earlier handlers. Requests for the
 * payout service are handled here, and those for other services are passed on. A payout takes
 * points from the shared point book and is kept per player in memory, from where it is merged into
 * the list of withdrawals.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { fullName, playerOf } from "../players";
import type { PointBook } from "./PointBook";

/** The service id of withdrawals that pay out points instead of money. */
const service = 17935;

const maxAtOnce = 200;

/**
 * These are numbers and are compared strictly, so a cardId sent as text matches no card.
 */
const cards = [4417, 9020];

const hasPaidByCard = ({ movements }: Player) =>
  movements.some(({ what }) => /^deposit .* card$/.test(what));

/**
 * The cards that the player has deposited with. To give a player some: `player.settings.change({
 * has_payout_cards: true })`.
 */
function cardsOf(player: Player) {
  const { username, settings, profile } = player;
  const isKnown = username === "demo-loyal" || hasPaidByCard(player);
  // The setting overrides the rule in both directions: false takes the cards even from a player
  // who has deposited by card.
  if (!(settings.value.has_payout_cards ?? isKnown)) return [];
  return cards.map((value) => ({ value, label: `•••• ${value}, ${fullName(profile.fields)}` }));
}

/** Pays out points as money to a card. These payouts are withdrawals, and listed with them. */
export function payouts(world: World, points: PointBook) {
  const made = new WeakMap<Player, readonly JsonObject[]>();
  // The earlier handlers must be fetched before the commands are registered again below, or the
  // wrappers would find themselves. A handler that is absent at this point stays absent, and its
  // requests get an empty answer.
  const findFields = world.commands.get("get_saved_wallet_fields");
  const withdraw = world.commands.get("withdraw_v2");
  const listWithdrawals = world.commands.get("get_withdrawals");
  let lastId = 7_800_000;

  world.command("get_saved_wallet_fields", (params, connection) => {
    if (params.service_id !== service) return findFields?.(params, connection) ?? {};
    const options = cardsOf(playerOf(connection));
    return { details: { fields: options.length > 0 ? [[{ name: "cardId", options }]] : [] } };
  });

  world.command("withdraw_v2", (params, connection) => {
    if (params.service !== service) return withdraw?.(params, connection) ?? {};
    const player = playerOf(connection);
    const amount = Number(params.amount);
    const { cardId } = isJsonObject(params.payee) ? params.payee : {};
    const card = cardsOf(player).find(({ value }) => value === cardId);
    if (!card) throw new Refusal(codes.badRequest);
    // The condition is negated as a whole so that NaN, from an amount that is no number, is
    // refused too. Both 1 and 200 are allowed.
    if (!(amount >= 1 && amount <= maxAtOnce)) throw refuse("InvalidAmount");
    // Comes after the checks of card and amount, so a refused request costs no points. It throws
    // when there are too few, before a payout is recorded.
    points.take(player, "site", amount);
    const payout = {
      id: ++lastId,
      date: world.clock.seconds,
      paid_time: 0,
      status: 2,
      amount,
      payment_system_name: card.label,
      is_cancelable: false,
    };
    made.set(player, [payout, ...(made.get(player) ?? [])]);
    return { status: "finish_status", action: "", method: "message" };
  });

  world.command("get_withdrawals", (params, connection) => {
    const answer = listWithdrawals?.(params, connection);
    const found =
      isJsonObject(answer) && isJsonObject(answer.withdrawal_requests) ? answer : undefined;
    // An answer without the expected object is passed through unchanged, and then the player's
    // payouts are not added.
    if (!found || !isJsonObject(found.withdrawal_requests)) return answer ?? {};
    const { request } = found.withdrawal_requests;
    // Payouts are stored newest first and placed before the other withdrawals, without sorting the
    // two by date.
    const own = made.get(playerOf(connection)) ?? [];
    return {
      ...found,
      withdrawal_requests: { request: [...own, ...(Array.isArray(request) ? request : [])] },
    };
  });
}
