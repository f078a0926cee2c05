import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { PaymentMethod } from "./methods";

/** A saved card or account. `PaymentSystemId` is the backend's, not the app's `paymentId`. */
export interface SavedWallet {
  readonly PaymentSystemId: number;
  readonly WalletId: string;
}

const [card, velmo] = [91, 88];

/** Players' saved cards and accounts, for later payments. */
export class RememberedWallets {
  private readonly lists = new WeakMap<
    Player,
    readonly (SavedWallet & { readonly Id: number })[]
  >();
  private lastId = 10;

  listOf = (player: Player) =>
    this.lists.get(player) ?? (player.hasPast ? formerWallets(player) : []);

  cardsOf = (player: Player): readonly string[] =>
    this.listOf(player).flatMap(({ PaymentSystemId, WalletId }) =>
      PaymentSystemId === card ? WalletId : [],
    );

  add(player: Player, wallet: SavedWallet) {
    const list = this.listOf(player);
    if (list.some(({ WalletId }) => WalletId === wallet.WalletId)) return;
    this.lists.set(player, [...list, { Id: ++this.lastId, ...wallet }]);
  }

  /** Returns false if there is none with this id. */
  remove(player: Player, id: unknown): boolean {
    const list = this.listOf(player);
    const left = list.filter(({ Id }) => Id !== id);
    this.lists.set(player, left);
    return left.length < list.length;
  }
}

const formerWallets = ({ profile }: Player) => [
  { Id: 1, PaymentSystemId: card, WalletId: "•••• 4417" },
  { Id: 2, PaymentSystemId: velmo, WalletId: String(profile.fields.email) },
];

/**
 * The card or account of a deposit, if it should be saved. The number of a new card is made up, and
 * always the same for one player.
 */
export function readWallet(
  { name }: PaymentMethod,
  payer: JsonObject,
  { profile }: Player,
): SavedWallet | undefined {
  if (name === "velmo" && payer.email) {
    return { PaymentSystemId: velmo, WalletId: String(payer.email) };
  }
  if (name !== "card" || payer.keep !== true) return undefined;
  return { PaymentSystemId: card, WalletId: `•••• ${4000 + (profile.id % 1000)}` };
}
