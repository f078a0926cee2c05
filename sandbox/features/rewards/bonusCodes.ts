import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import type { BonusTerms } from "./BonusBook";

const freeBet = {
  kind: "free bet",
  definition: 74,
  name: "A free bet for your code",
  description: "For one bet on any game.",
  amount: 10,
  divisor: 2,
} as const;

const freeSpins = {
  kind: "free spins",
  definition: 94,
  name: "Fifteen spins for your code",
  description: "What they win is yours.",
  amount: 15,
  game: 1023,
} as const;

type Given = BonusTerms | "used" | "blocked";

const promoCodes: Readonly<Record<string, Given>> = {
  DERBY10: freeBet,
  SPINS15: freeSpins,
  SUMMER: "used",
};

const scratchCards: Readonly<Record<string, Given>> = {
  "4417209355": { ...freeBet, name: "A free bet from your scratch card", amount: 5 },
  "4417209356": "used",
  "4417209357": "blocked",
};

/**
 * Promo codes and scratch cards. Each player can use a code once. To require a CAPTCHA, POST {
 * "version": 2, "actions": ["apply_promo_codes"] } to /sandbox/recaptcha.
 */
export function bonusCodes(world: World) {
  const usedBy = new WeakMap<Player, ReadonlySet<string>>();

  /** `refusals`: error names for unknown, used and blocked codes. */
  function add(
    command: string,
    list: Readonly<Record<string, Given>>,
    readCode: (params: JsonObject) => Json | undefined,
    refusals: readonly [unknown: string, used: string, blocked: string],
  ) {
    const [unknown, wasUsed, isBlocked] = refusals;
    world.command(command, (params, connection) => {
      const player = playerOf(connection);
      const code = String(readCode(params));
      const used = usedBy.get(player) ?? new Set();
      const given = Object.hasOwn(list, code) ? list[code] : undefined;
      if (!given) throw refuse(unknown);
      if (given === "blocked") throw refuse(isBlocked);
      if (given === "used" || used.has(code)) throw refuse(wasUsed);
      usedBy.set(player, new Set([...used, code]));
      player.bonuses.give(given);
      return { result: 0 };
    });
  }

  // Case doesn't matter: not every keyboard starts with capitals.
  add("apply_promo_codes", promoCodes, ({ code }) => String(code).toUpperCase(), [
    "InvalidPromoCode",
    "PromoCodeAlreadyApplied",
    "PromoCodeNotallowedPlayerCategory",
  ]);
  add("apply_scratch_card", scratchCards, ({ scratch_card_number: number }) => number, [
    "1273",
    "1171",
    "1172",
  ]);
}
