/*
 * Rebuilds a player's bonus balance as it stood after each change, though the bonus book stores
 * only the changes. The command picks a product, listChanges merges the book's changes with the
 * movements in that product's purses, and describe turns each into a line of the answer. The
 * balance starts from today's total and is carried back in time, so the lines must be made from
 * the latest to the oldest.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";
import { type BonusChange, type BonusProduct, productOf, worthOf } from "./BonusBook";

/** Fields of the profile with bonus money. */
const purses: Readonly<Record<BonusProduct, readonly string[]>> = {
  Sport: ["sport_bonus", "bonus_money"],
  Casino: [],
};

/** Reasons for a change, as players see them. The first match applies. */
const names = [
  [/^bet/, "Bet"],
  [/^win/, "Win"],
  [/claimed$/, "Bonus"],
  [/sold$/, "Free bet sold"],
  [/given up$/, "Bonus given up"],
  [/^/, "Correction"],
] as const;

/** The history of the player's bonus balance, latest first. */
export function bonusHistory(world: World) {
  world.command("get_client_bonus_balance_history", (params, connection) => {
    const { product, from_date = 0, to_date = Number.POSITIVE_INFINITY } = params;
    if (product !== "Sport" && product !== "Casino") throw new Refusal(codes.badRequest);
    const [from, to] = [Number(from_date), Number(to_date)];
    const found = listChanges(playerOf(connection), product);
    // Filtering comes after the balances are worked out, so a line shows the same balance whatever
    // dates are asked for. Both ends are included.
    return { details: found.filter(({ Created: time }) => time >= from && time <= to) };
  });
}

function listChanges(player: Player, product: BonusProduct) {
  const { bonuses, movements } = player;
  const own = bonuses.changes.filter((change) => change.product === product);
  const ofPurses: readonly Omit<BonusChange, "product">[] = movements.filter(({ purse }) =>
    purses[product].includes(purse),
  );
  // For the casino this is 0, as it has no purses. Bonuses waiting for a deposit are left out
  // below because the book notes no change for them either.
  const inPurses = purses[product].reduce((sum, purse) => sum + player.balanceOf(purse), 0);
  // Starts with today's balance and subtracts backwards.
  let balance = bonuses.list
    .filter((bonus) => productOf(bonus) === product && bonuses.stateOf(bonus) === "active")
    .reduce((sum, bonus) => sum + worthOf(bonus), inPurses);
  return [...own, ...ofPurses]
    .sort((one, other) => one.time - other.time)
    .reverse()
    .map((change, index, { length }) => {
      // A line shows the balance after its change. With 15 today and changes of 5 and then 10, the
      // lines say 15 and 5.
      const line = describe(change, balance, length - index);
      balance -= change.amount;
      return line;
    });
}

/**
 * DocumentId is the first number in the reason: "bonus 501 claimed" gives 501. Without one, it's
 * the line's place counted from the oldest.
 */
const describe = (
  { time, amount, what, game }: Omit<BonusChange, "product">,
  balance: number,
  number: number,
): JsonObject & { readonly Created: number } => ({
  DocumentTypeName: names.find(([pattern]) => pattern.test(what))?.[1] ?? "",
  DocumentTypeId: 1,
  Amount: amount,
  Created: time,
  DocumentId: Number(/\d+/.exec(what)?.[0] ?? number),
  TransactionId: 5_512_000_000 + number,
  Balance: Math.round(balance * 100) / 100,
  Product: "",
  ...(game && { Game: game }),
});
