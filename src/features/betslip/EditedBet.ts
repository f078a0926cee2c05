import { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import type { CouponTabItem } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { BetslipPart } from "./BetslipPart";
import { tabOfKind } from "./cards/BetslipTabState";

/** A placed bet that the player is changing. What it's worth pays for the new one. */
export interface EditDudState {
  readonly dudId: number;
  readonly cashOutAmount: Decimal;
  /** The outcomes that it had when the player began. */
  readonly eventIds: readonly number[];
  /** Of a system: how many outcomes had to win at least. */
  readonly systemSize?: number;
}

/** Where the placed bet is followed. */
interface PlacedBets {
  find(dudId: number): { readonly isOpen: boolean; readonly cashOut?: Decimal } | undefined;
  reload(): void;
}

/** Which placed bet the slip changes, if any, and what that one is worth at the moment. */
export class EditedBet extends BetslipPart {
  state: EditDudState | undefined;
  private kindTab?: CouponTabItem;
  private bets?: PlacedBets;

  override start() {
    const { session } = this.betslip;
    this.own(session.follow({ onUpdate: ({ cashOuts }) => cashOuts && this.takeOffers(cashOuts) }));
  }

  /** Where the slip makes bets of its kind; none while no bet is being changed. */
  get tab(): CouponTabItem | undefined {
    return this.state && this.kindTab;
  }

  /** It may have been sold or settled elsewhere, or during a break. */
  followBets(bets: PlacedBets) {
    this.bets = bets;
    const bet = this.state && bets.find(this.state.dudId);
    if (bet) this.setWorth(bet.isOpen ? bet.cashOut : undefined);
  }

  /** The backend doesn't take the change: something about the placed bet is no longer as it was. */
  reload() {
    if (this.state) this.bets?.reload();
  }

  /** `type` is the backend's code of its kind. */
  begin(state: EditDudState, type = dudTypes.multiple.code) {
    this.kindTab = tabOfKind(type);
    this.change(state);
  }

  end() {
    if (this.state) this.change(undefined);
  }

  private takeOffers(offers: JsonObject) {
    if (!this.state) return;
    const offer = offers[this.state.dudId];
    const amount = isJsonObject(offer) ? offer.amount : offer;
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
