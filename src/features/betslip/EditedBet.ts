import { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import type { CouponTabItem } from "@/core/config/couponTabs";
import { showToast } from "@/core/feedback/showToast";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { after } from "@/core/time/timers";
import type { PlayerUpdate } from "@/features/auth/PlayerUpdate";
import { BetslipPart } from "./BetslipPart";
import { tabOfKind } from "./cards/BetslipTabState";
import type { DudCard } from "./cards/DudCard";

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

/** Refusals after which a bet can never be changed again: it's too late, or the bet has ended. */
const finalRefusals = ["1103", "1104", "1106", "1126", "DudNotFoundError"];

/** In ms: most offers that pause are back by then. */
const longestPause = 10_000;

/** The placed bet that the slip is changing, if any, with its current cash-out value. */
export class EditedBet extends BetslipPart {
  state: EditDudState | undefined;
  private kindTab?: CouponTabItem;
  private bets?: PlacedBets;
  /**
   * The outcomes that leave the slip if the bet ends: its own, and those that may have been bet on by a
   * save without an answer.
   */
  private spentIds: readonly number[] = [];

  override start() {
    const { session } = this.betslip;
    const onUpdate = ({ cashOuts, settledDuds = {} }: PlayerUpdate) => {
      if (cashOuts) this.takeOffers(cashOuts);
      if (this.state && settledDuds[this.state.dudId]) this.giveUp();
    };
    this.own(session.follow({ onUpdate }));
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
    if (bet?.isOpen) this.setWorth(bet.cashOut);
    else if (bet) this.giveUp();
  }

  /** Whether these cards were sent to replace the bet. */
  isReplacedBy(cards: readonly DudCard[]): boolean {
    return cards.some(({ edited }) => edited && edited.dudId === this.state?.dudId);
  }

  /**
   * Call it when the backend refuses the cards. Returns true if the bet can't be changed any more: the
   * player has been told.
   */
  takeRefusal(cards: readonly DudCard[], errorCode: string): boolean {
    if (!this.isReplacedBy(cards)) return false;
    const isFinal = finalRefusals.includes(errorCode);
    if (isFinal) this.giveUp();
    // The bet's cash-out value or status has probably changed.
    else this.bets?.reload();
    return isFinal;
  }

  /** Call it when it's unknown whether the cards have replaced the bet. The list of bets will tell. */
  takeSilence(cards: readonly DudCard[]) {
    if (!this.isReplacedBy(cards)) return;
    const sent = cards.flatMap(({ selections }) => selections.map(({ eventId }) => eventId));
    this.spentIds = [...this.spentIds, ...sent];
    this.bets?.reload();
  }

  /** `type` is the backend's code for the kind of bet. */
  begin(state: EditDudState, type = dudTypes.multiple.code) {
    this.kindTab = tabOfKind(type);
    this.spentIds = state.eventIds;
    this.change(state);
  }

  end() {
    if (this.state) this.change(undefined);
  }

  /**
   * Ends the change of a bet that has ended. Picks that the player has added stay, as a bet of their own.
   * What they wanted to add to the stake doesn't: a tap on "Save" that comes too late would bet it.
   */
  private giveUp() {
    const { betslip } = this;
    // The bet may have ended because the player's change was accepted: the answer will tell.
    if (betslip.placement.isPlacing) return;
    this.end();
    betslip.takeOut(this.spentIds);
    betslip.cards.forgetStakes();
    showToast(translate("EDIT_DUD_NOT_AVAILABLE"), { type: "warning" });
  }

  private takeOffers(offers: JsonObject) {
    if (!this.state) return;
    const offer = offers[this.state.dudId];
    const amount = isJsonObject(offer) ? offer.amount : offer;
    if (amount === undefined) return;
    // No result is pushed for a sold bet: if the offer stays away, the list tells whether it's only paused.
    const askList = () => this.state && this.bets?.reload();
    this.disposeOwned("offer");
    if (amount === null) this.own(after(longestPause, askList), "offer");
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
