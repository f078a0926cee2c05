import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { PaymentMethod } from "./methods";
import type { RememberedWallets, SavedWallet } from "./RememberedWallets";

/** Money that a provider's page, or a clerk, still has to take. */
export interface OpenPayment {
  readonly id: number;
  readonly player: Player;
  readonly method: PaymentMethod;
  readonly amount: number;
  /** Where the provider sends the player afterwards: "success", "cancel" and "fail". */
  readonly wayBack: JsonObject;
  /** The balance that the money is for. */
  readonly purse: string;
  /** What the state takes of it. */
  readonly tax: number;
  /** Remembered once it has paid. */
  readonly wallet?: SavedWallet;
}

/** Deposits that have begun. Each is paid once, or never. */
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

  /** Books it. False when it's over already. */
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

  /** The provider refuses, or the player leaves. */
  drop(id: number) {
    this.open.delete(id);
  }
}

export const countDeposits = ({ movements }: Player): number =>
  movements.filter(({ what }) => what.startsWith("deposit ")).length;
