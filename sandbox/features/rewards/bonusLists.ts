/*
 * Answers the bonus pages' questions about what a player holds, without changing anything. Each
 * command reads the player's bonus book and translates its bonuses into field names and numeric
 * codes of its own format. States go out as their index in bonusStates, so reordering that list
 * would change the answers.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";
import { type Bonus, bonusStates, productOf } from "./BonusBook";

/**
 * Looked up by a bonus's kind, so a new kind needs an entry here.
 */
const typeCodes = { wagering: 2, "free bet": 6, boost: 9, "free spins": 1 } as const;

const day = 24 * 3600;

/** The player's bonuses, in the formats of the bonus pages. */
export function bonusLists(world: World) {
  // Rounds up, so a bonus with one second left still has 1 day. One that expired two days ago
  // would give -2, and is raised to 0.
  const daysLeft = ({ expires }: Bonus) =>
    Math.max(Math.ceil((expires - world.clock.seconds) / day), 0);

  // The wagering factor is how many times the amount must be staked: 500 to wager on a bonus of 50
  // gives 10. Without a toWager it is 0.
  const describe = ({ bonuses }: Player, bonus: Bonus): JsonObject => {
    const state = bonuses.stateOf(bonus);
    const limits = { min_amount: 10, max_amount: 500 };
    return {
      id: bonus.id,
      partner_bonus_id: bonus.definition,
      bonus_type: typeCodes[bonus.kind],
      name: bonus.name ?? "Bonus",
      description: bonus.description ?? "",
      amount: bonus.amount,
      can_accept: state === "offered" && !bonuses.isExpired(bonus),
      acceptance_type: bonusStates.indexOf(state),
      expiration_days: daysLeft(bonus),
      wagering_factor: Math.round((bonus.toWager ?? 0) / bonus.amount),
      money_requirenments: { eur: limits, usd: limits, gbp: limits, kzq: limits },
      deposit_wagering_factor: bonus.needsDeposit ? 3 : 0,
      client_bonus_expiration_date: bonus.expires,
      free_dud_percentge: bonus.divisor ?? 0,
    };
  };

  world.command("get_bonus_details", ({ free_bonuses: isSport }, connection) => {
    const player = playerOf(connection);
    const product = isSport ? "Sport" : "Casino";
    // Free spins count as casino bonuses but have a command and a format of their own, so they are
    // left out here.
    const found = player.bonuses.list.filter(
      (bonus) => productOf(bonus) === product && bonus.kind !== "free spins",
    );
    return { bonuses: found.map((bonus) => describe(player, bonus)) };
  });

  // Returns only the first active bonus.
  world.command("get_casino_bonuse_details", (_params, connection) => {
    const { bonuses } = playerOf(connection);
    // The order is that in which bonuses were given. Claiming one replaces it under the same key
    // of the Map, which keeps its place.
    const [played] = bonuses.played;
    if (!played) return {};
    return {
      wagered_amount: bonuses.wageredOf(played),
      amount_to_wager: played.toWager ?? 0,
      bonus_player_external_id: played.id,
      bonus_amount: played.amount,
    };
  });

  world.command("get_free_spin_bonuses", (params, connection) => {
    const { acceptance_type: wanted, max_rows: max } = params;
    const { bonuses } = playerOf(connection);
    const codeOf = (bonus: Bonus) => bonusStates.indexOf(bonuses.stateOf(bonus));
    // The comparison is strict: the wanted state must be a number, 0 for offered spins up to 2 for
    // active ones. A missing one finds nothing.
    const found = bonuses.list.filter(
      (bonus) => bonus.kind === "free spins" && codeOf(bonus) === wanted,
    );
    // Without max_rows the whole list is returned.
    return {
      details: found.slice(0, Number(max ?? found.length)).map((bonus) => ({
        Id: bonus.id,
        Name: bonus.name ?? "Free spins",
        Description: bonus.description ?? "",
        Amount: bonus.amount,
        ClientBonusExpirationDate: bonus.expires,
        StartDate: world.clock.seconds - day,
        EndDate: bonus.expires,
        ExpirationDays: daysLeft(bonus),
        ExternalId: bonus.definition,
        PartnerBonusId: bonus.definition,
        AcceptanceType: codeOf(bonus),
      })),
    };
  });

  world.command("get_bonus_definition_games", ({ bonus_id: definition }, connection) => {
    if (typeof definition !== "number") throw new Refusal(codes.badRequest);
    const { list } = playerOf(connection).bonuses;
    // Looks among the player's own bonuses and takes the first of this type. If there is none, or
    // it names no game, the answer is an empty list and not an error.
    const { game } = list.find((bonus) => bonus.definition === definition) ?? {};
    return { details: { Result: game === undefined ? [] : [game] } };
  });
}
