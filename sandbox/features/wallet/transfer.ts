/*
 * Moves money between a player's sport and casino balances as two bookings, after checking both
 * product names and the amount.
 */
import type { Json } from "../../../src/core/backend/protocol";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

const purses: Readonly<Record<string, string>> = { Sport: "balance", Casino: "casino_balance" };

/**
 * Unlike its namesake in withdrawal.ts, it refuses an unknown product instead of falling back to
 * the main balance.
 */
const purseOf = (product: Json | undefined) => {
  const purse = purses[String(product)];
  if (!purse) throw new Refusal(codes.badRequest);
  return purse;
};

export function transfer(world: World) {
  world.command("transfer", ({ amount, from_product, to_product }, connection) => {
    const player = playerOf(connection);
    const [from, to] = [purseOf(from_product), purseOf(to_product)];
    // Checked before the first booking, so a refused transfer changes nothing.
    if (typeof amount !== "number" || !(amount > 0) || from === to) {
      throw new Refusal(codes.badRequest);
    }
    player.book(-amount, `transfer to ${to}`, from);
    player.book(amount, `transfer from ${from}`, to);
    return { result: 0 };
  });
}
