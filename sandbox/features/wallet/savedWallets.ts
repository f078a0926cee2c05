import type { JsonMap } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

/** Where Velmo pays out, whatever the player would like. */
export const velmoAccount = "anna.kestrin@example.com";

/** By the backend's own ids of payment systems: 91 is a card, 88 a wallet, 9999 one that is gone. */
const first: readonly JsonMap[] = [
  { Id: 1, PaymentSystemId: 91, WalletId: "•••• 4417" },
  { Id: 2, PaymentSystemId: 88, WalletId: velmoAccount },
  { Id: 3, PaymentSystemId: 9999, WalletId: "XN44 0021 8102" },
];

/** Cards and accounts that the backend remembers for a player. */
export function savedWallets(world: World) {
  const wallets = new WeakMap<Player, readonly JsonMap[]>();
  const walletsOf = (player: Player) => wallets.get(player) ?? first;

  world.command("get_payment_wallets", (_params, connection) => ({
    details: walletsOf(playerOf(connection)),
  }));

  world.command("delete_player_payment_wallet", ({ id }, connection) => {
    const player = playerOf(connection);
    const left = walletsOf(player).filter((wallet) => wallet.Id !== id);
    if (left.length === walletsOf(player).length) throw new Refusal(codes.badRequest);
    wallets.set(player, left);
    return { result: 0 };
  });
}
