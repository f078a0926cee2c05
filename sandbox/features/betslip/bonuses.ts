import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";
import { playerOf } from "../players";
import type { Bonus } from "../rewards/BonusBook";
import { refuse } from "./refuse";

/** A player's free bet or boost, as applied to one bet. */
export interface FoundBonus {
  readonly id: number;
  readonly freeAmount: number;
  /** The highest payout of a free bet; 0 for no limit. */
  readonly maxPayout: number;
  readonly boostPercent: number;
}

/** Lists the player's free bets and boosts that a bet of this type can use. */
export function bonuses(world: World) {
  world.command("get_freebets_for_betslip_v3", ({ Type: type }, connection) => {
    const player = playerOf(connection);
    const { currency = "" } = player.profile.fields;
    return { details: usableFor(player, type).map((bonus) => describe(bonus, currency)) };
  });
}

const usableFor = ({ bonuses }: Player, type: Json | undefined): readonly Bonus[] =>
  bonuses.list.filter(
    (bonus) =>
      (bonus.kind === "free bet" || bonus.kind === "boost") &&
      bonuses.stateOf(bonus) === "active" &&
      !bonuses.isExpired(bonus) &&
      (!bonus.dudTypes?.length || bonus.dudTypes.includes(Number(type))),
  );

function describe(bonus: Bonus, Currency: Json): JsonObject {
  const { id, kind, amount, percent = 0, maxPercent } = bonus;
  const common = { id, expiration_date: bonus.expires, dud_types: [...(bonus.dudTypes ?? [])] };
  if (kind === "boost") {
    const limits = [{ Currency, MaxDudAmount: amount }];
    return { ...common, amount_percent: percent, boost_max_dud_amounts: limits };
  }
  const limits = maxPercent === undefined ? [] : [{ Currency, MaxPercent: maxPercent }];
  return { ...common, amount, freebet_max_payouts: limits };
}

/** Returns the free bet or boost that the order uses, if any. Throws if it isn't valid for the bet. */
export function findBonus(
  player: Player,
  order: JsonObject,
  stake: number,
): FoundBonus | undefined {
  const { ClientBonusId: id, Type: type, IsSuperDud: isSuperDud } = order;
  if (id === undefined) return undefined;
  const bonus = usableFor(player, type).find((one) => one.id === id);
  if (!bonus) throw refuse("BonusNotFound");
  if (isSuperDud) throw refuse("BonusNotAllowedForSuperbet");
  const { kind, amount, percent = 0, maxPercent = 0 } = bonus;
  if (kind === "boost") {
    if (stake > amount) throw refuse("BoostBonusMaxAmountExceeded");
    return { id: bonus.id, freeAmount: 0, maxPayout: 0, boostPercent: percent };
  }
  if (stake !== amount) throw refuse("InvalidClientBonus");
  return {
    id: bonus.id,
    freeAmount: amount,
    maxPayout: (amount * maxPercent) / 100,
    boostPercent: 0,
  };
}

/** Removes the bonus: each can be used once. */
export const spend = ({ bonuses }: Player, bonus: FoundBonus, betId: number) =>
  bonuses.remove(bonus, `bet ${betId}`);
