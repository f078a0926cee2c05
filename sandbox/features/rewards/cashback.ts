import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";

/** The partner's id for this type of bonus. */
const definition = 61;

/** Cashback for the demo players. With `isRefused`, the backend offers it but refuses to pay. */
const amounts: Readonly<Record<string, JsonObject>> = {
  demo: { amount: 12.4 },
  "demo-bonus": { amount: 25 },
  "demo-dollar": { amount: 8.75, isRefused: true },
  "demo-history": { amount: 0 },
};

/**
 * Cashback on casino losses, which players collect themselves. To change it: `player.settings.change({
 * cashback: { amount: 12.4 } })`. Players without this setting have no such bonus.
 */
export function cashback(world: World) {
  for (const [username, raw] of Object.entries(amounts)) {
    world.players.get(username)?.settings.change({ cashback: raw });
  }

  const findOwn = ({ settings }: Player): JsonObject | undefined =>
    isJsonObject(settings.value.cashback) ? settings.value.cashback : undefined;

  const read = (player: Player, { bonus_definition_id: id }: JsonObject) => {
    const found = findOwn(player);
    if (!found || id !== definition) throw refuse("PartnerBonusNotFound");
    return { amount: Number(found.amount ?? 0), isRefused: found.isRefused === true };
  };

  world.command("get_casino_cash_out_available_bonuses", (_params, connection) => ({
    details: findOwn(playerOf(connection)) ? [{ BonusDefinitionId: definition }] : [],
  }));

  world.command("calculate_cash_back_cash_out", (params, connection) => ({
    details: { Amount: read(playerOf(connection), params).amount },
  }));

  world.command("process_cash_back_cash_out", (params, connection) => {
    const player = playerOf(connection);
    const { amount, isRefused } = read(player, params);
    if (isRefused) throw refuse("ClientHasNoAccessToBonus");
    if (amount === 0) throw refuse("InvalidBonusState");
    player.settings.change({ cashback: { amount: 0 } });
    player.book(amount, "cashback");
    return { result: 0 };
  });
}
