import type { Decimal } from "decimal.js";
import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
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

  override start() {
    this.own(
      this.betslip.backend.answers.listen(({ rid, data }) => rid === "0" && this.onPush(data)),
    );
  }

  begin(state: EditDudState) {
    this.change(state);
  }

  end() {
    if (this.state) this.change(undefined);
  }

  /** The player's notifications name the bets whose worth has changed, whoever subscribed to them. */
  private onPush(data: JsonMap) {
    if (!this.state) return;
    for (const news of Object.values(data)) {
      const offers = isMap(news) && isMap(news.cashout) ? news.cashout : {};
      const offer = offers[this.state.dudId];
      const amount = isMap(offer) ? offer.amount : undefined;
      const cashOutAmount = typeof amount === "number" ? readAmount(amount) : undefined;
      if (cashOutAmount) this.change({ ...this.state, cashOutAmount });
    }
  }

  private change(state: EditDudState | undefined) {
    this.state = state;
    this.notify();
  }
}
