import { Decimal } from "decimal.js";
import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import type { MyBetsController } from "@/features/my_bets/MyBetsController";
import { BetslipPart } from "./BetslipPart";

/** A placed bet that the player is changing. What it's worth pays for the new one. */
export interface EditDudState {
  readonly dudId: number;
  readonly cashOutAmount: Decimal;
  /** The outcomes that it had when the player began. */
  readonly eventIds: readonly number[];
}

/** Which placed bet the slip changes, if any, and what that one is worth at the moment. */
export class EditedBet extends BetslipPart {
  state: EditDudState | undefined;
  private bets?: Pick<MyBetsController, "find" | "reload">;

  override start() {
    const { session } = this.betslip;
    this.own(session.follow({ hear: ({ cashOuts }) => cashOuts && this.takeOffers(cashOuts) }));
  }

  /** It may have been sold or settled elsewhere, or during a break. */
  followBets(bets: Pick<MyBetsController, "find" | "reload">) {
    this.bets = bets;
    const bet = this.state && bets.find(this.state.dudId);
    if (bet) this.setWorth(bet.isOpen ? bet.cashOut : undefined);
  }

  /** The backend doesn't take the change: something about the placed bet is no longer as it was. */
  reload() {
    if (this.state) this.bets?.reload();
  }

  begin(state: EditDudState) {
    this.change(state);
  }

  end() {
    if (this.state) this.change(undefined);
  }

  private takeOffers(offers: JsonMap) {
    if (!this.state) return;
    const offer = offers[this.state.dudId];
    const amount = isMap(offer) ? offer.amount : offer;
    if (amount === undefined) return;
    // An offer that is taken back comes as null: then there is nothing to pay with.
    this.setWorth(readAmount(String(amount)));
  }

  private setWorth(cashOutAmount = new Decimal(0)) {
    if (!this.state || this.state.cashOutAmount.eq(cashOutAmount)) return;
    this.change({ ...this.state, cashOutAmount });
  }

  private change(state: EditDudState | undefined) {
    this.state = state;
    this.notify();
  }
}
