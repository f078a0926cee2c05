/*
 * Lets players list and delete their remembered wallets, with the player taken from the connection
 * and not from the parameters.
 */
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";
import type { RememberedWallets } from "./RememberedWallets";

/** Commands for players' saved cards and accounts. */
export function savedWallets(world: World, wallets: RememberedWallets) {
  // Shallow copies keep the stored objects out of the answer.
  world.command("get_payment_wallets", (_params, connection) => ({
    details: wallets.listOf(playerOf(connection)).map((wallet) => ({ ...wallet })),
  }));

  world.command("delete_player_payment_wallet", ({ id }, connection) => {
    if (!wallets.remove(playerOf(connection), id)) throw new Refusal(codes.badRequest);
    return { result: 0 };
  });
}
