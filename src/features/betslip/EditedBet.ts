import { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import type { CouponTabItem } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { BetslipPart } from "./BetslipPart";
import { tabOfKind } from "./cards/BetslipTabState";

/** A placed bet that the player is changing. Its cash-out value pays for the new one. */
export interface EditDudState {
  readonly dudId: number;
  readonly cashOutAmount: Decimal;
  /** The bet's outcomes when the player began to change it. */
  readonly eventIds: readonly number[];
  /** For a system: how many outcomes had to win at least. */
  readonly systemSize?: number;
}

/** The list of the player's placed bets. */
interface PlacedBets {
  find(dudId: number): { readonly isOpen: boolean; readonly cashOut?: Decimal } | undefined;
  reload(): void;
}

/** The placed bet that the slip is changing, if any, with its current cash-out value. */
export class EditedBet extends BetslipPart {
  state: EditDudState | undefined;
  private kindTab?: CouponTabItem;
  private bets?: PlacedBets;

  override start() {
    const { session } = this.betslip;
    this.own(session.follow({ onUpdate: ({ cashOuts }) => cashOuts && this.takeOffers(cashOuts) }));
  }

  /** The slip's tab for the placed bet's kind; `undefined` while no bet is being changed. */
  get tab(): CouponTabItem | undefined {
    return this.state && this.kindTab;
  }

  /**
   * Call it when the list of placed bets changes: the bet may have been cashed out or settled elsewhere,
   * or while disconnected.
   */
  followBets(bets: PlacedBets) {
    this.bets = bets;
    const bet = this.state && bets.find(this.state.dudId);
    if (bet) this.setWorth(bet.isOpen ? bet.cashOut : undefined);
  }

  /**
   * Reloads the list of placed bets. Call it when the backend refuses to replace the bet: its cash-out
   * value or status has probably changed.
   */
  reload() {
    if (this.state) this.bets?.reload();
  }

  /** `type` is the backend's code for the kind of bet. */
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
    // A withdrawn cash-out offer comes as null: the bet is then worth 0.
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
