import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { PaymentMethod } from "./methods";
import type { RememberedWallets, SavedWallet } from "./RememberedWallets";

/** A deposit that still has to be paid, on a provider's page or in a shop. */
export interface OpenPayment {
  readonly id: number;
  readonly player: Player;
  readonly method: PaymentMethod;
  readonly amount: number;
  /** URLs to return to: "success", "cancel" and "fail". */
  readonly wayBack: JsonObject;
  /** The profile's field with the balance that gets the money. */
  readonly purse: string;
  /** Tax, deducted from the deposit. */
  readonly tax: number;
  /** The card or account to save after the payment. */
  readonly wallet?: SavedWallet;
}

/** Deposits in progress. Each is booked at most once. */
export class OpenPayments {
  private readonly open = new Map<number, OpenPayment>();
  private lastId = 0;

  constructor(private readonly wallets: RememberedWallets) {}

  begin(payment: Omit<OpenPayment, "id">): OpenPayment {
    const id = ++this.lastId;
    const begun = { ...payment, id };
    this.open.set(id, begun);
    return begun;
  }

  find(id: Json | undefined): OpenPayment | undefined {
    return this.open.get(Number(id));
  }

  /** Books the deposit. Returns false if it was paid or cancelled already. */
  pay(id: number): boolean {
    const payment = this.open.get(id);
    if (!payment) return false;
    this.open.delete(id);
    const { player, method, amount, tax, purse, wallet } = payment;
    player.book(amount, `deposit ${id} by ${method.title[0]}`, purse);
    if (tax > 0) player.book(-tax, `tax ${id}`, purse);
    player.change({ deposit_count: countDeposits(player) });
    if (wallet) this.wallets.add(player, wallet);
    return true;
  }

  /** Cancels the deposit. */
  drop(id: number) {
    this.open.delete(id);
  }
}

export const countDeposits = ({ movements }: Player): number =>
  movements.filter(({ what }) => what.startsWith("deposit ")).length;
