import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { after } from "@/core/time/timers";
import { BetslipPart } from "../BetslipPart";
import type { DudCard } from "../cards/DudCard";
import { validateCardSelections } from "../cards/validateCardSelections";
import { buildBookingRequest } from "./bookingRequests";

/** Debounces: bets are booked 2 s after the last change. */
const burst = 2000;

/** Books the bets of the slip, and holds the number under which others find them. */
export class BookingCode extends BetslipPart {
  /** 0 if there is none. */
  bookingId = 0;
  /** The booked bets, and the bets in the slip now, as `nameBet` writes them. */
  private booked = "";
  private current = "";

  override start() {
    this.own(this.betslip.cards.addListener(() => this.follow()));
  }

  /** Whether the number still leads to what is in the slip. */
  get isCurrent(): boolean {
    return this.bookingId > 0 && this.booked === this.current;
  }

  private follow() {
    if (!siteConfig().features.dudBooking) return;
    const { list } = this.betslip.cards;
    const current = list.filter(canBeBooked).map(nameBet).join(" ");
    if (current === this.current) return;
    this.current = current;
    const isNeeded = current !== "" && !this.isCurrent;
    this.own(isNeeded ? after(burst, () => this.book()) : () => {}, "booking");
    if (list.length === 0) this.bookingId = 0;
    this.notify();
  }

  private book() {
    const { current } = this;
    const request = buildBookingRequest(this.betslip.cards.list.filter(canBeBooked));
    const dispose = this.betslip.backend.request(request, (outcome) => {
      // Without an answer, the former number stays valid for the former bets.
      if (outcome.status !== "answered") return;
      this.bookingId = readJsonPath(outcome.answer, ["details", "Id"], "number") ?? 0;
      this.booked = current;
      this.notify();
    });
    this.own(dispose, "booking");
  }
}

const canBeBooked = ({ type, selections, matchOdds }: DudCard): boolean =>
  !validateCardSelections(type, selections) && [...matchOdds.values()].every((odds) => odds?.gt(0));

/** Identifies a bet. Without its prices: each price push would cause another booking. */
const nameBet = ({ type, stake, selections }: DudCard): string =>
  [type, stake, ...selections.map(({ eventId }) => eventId)].join();
