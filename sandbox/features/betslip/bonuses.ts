import type { Json, JsonMap } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isMap } from "../../query/conditions";
import type { World } from "../../World";
import { playerOf } from "../players";
import { listOf } from "./listOf";
import { refuse } from "./refuse";

/** A free bet or a boost of a player. */
export interface FoundBonus {
  readonly id: number;
  readonly freeAmount: number;
  /** What a free bet wins at most; 0 for any win. */
  readonly maxPayout: number;
  readonly boostPercent: number;
}

const week = 7 * 24 * 3600;

/**
 * Free bets and boosts lie in the player's settings:
 * `player.settings.change({ bonuses: { 503: { id: 503, amount: 20 } } })`.
 */
export function bonuses(world: World) {
  const limits = (name: string, value: number) =>
    ["EUR", "USD", "GBP"].map((Currency) => ({ Currency, [name]: value }));
  const ofPlayer = { expiration_date: world.clock.seconds + week, dud_types: [] };
  world.players.get("demo-bonus")?.settings.change({
    bonuses: {
      501: { ...ofPlayer, id: 501, amount: 10, freebet_max_payouts: limits("MaxPercent", 500) },
      502: { ...ofPlayer, id: 502, amount: 5, dud_types: [2] },
      503: {
        ...ofPlayer,
        id: 503,
        amount_percent: 20,
        boost_max_dud_amounts: limits("MaxDudAmount", 50),
      },
    },
  });

  world.command("get_freebets_for_betslip_v3", ({ Type: type }, connection) => ({
    details: bonusesOf(playerOf(connection)).filter((bonus) => isFor(bonus, type)),
  }));
}

const bonusesOf = ({ settings }: Player): readonly JsonMap[] =>
  Object.values(isMap(settings.value.bonuses) ? settings.value.bonuses : {}).filter(isMap);

const isFor = ({ dud_types: types }: JsonMap, type: JsonMap[string]) =>
  listOf(types).length === 0 || (type !== undefined && listOf(types).includes(type));

/** The one that an order uses, if it does. */
export function findBonus(player: Player, order: JsonMap, stake: number): FoundBonus | undefined {
  const { ClientBonusId: id, Type: type, IsSuperDud: isSuperDud } = order;
  if (id === undefined) return undefined;
  const bonus = bonusesOf(player).find((one) => one.id === id);
  if (!bonus || !isFor(bonus, type)) throw refuse("BonusNotFound");
  if (isSuperDud) throw refuse("BonusNotAllowedForSuperbet");
  const freeAmount = Number(bonus.amount ?? 0);
  if (freeAmount > 0 && stake !== freeAmount) throw refuse("InvalidClientBonus");
  const limitOf = (limits: Json | undefined, name: string) => {
    const isOwn = ({ Currency }: JsonMap) => Currency === player.profile.fields.currency;
    return Number(listOf(limits).filter(isMap).find(isOwn)?.[name] ?? 0);
  };
  const most = limitOf(bonus.boost_max_dud_amounts, "MaxDudAmount");
  if (most > 0 && stake > most) throw refuse("BoostBonusMaxAmountExceeded");
  return {
    id: Number(id),
    freeAmount,
    maxPayout: (freeAmount * limitOf(bonus.freebet_max_payouts, "MaxPercent")) / 100,
    boostPercent: Number(bonus.amount_percent ?? 0),
  };
}

/** Each serves once. */
export const spend = (player: Player, { id }: FoundBonus) =>
  player.settings.change({ bonuses: { [id]: null } });
