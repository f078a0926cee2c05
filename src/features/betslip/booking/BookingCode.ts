import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { after } from "@/core/time/timers";
import { BetslipPart } from "../BetslipPart";
import type { DudCard } from "../cards/DudCard";
import { validateCardSelections } from "../cards/validateCardSelections";
import { buildBookingRequest } from "./bookingRequests";

/** Several changes come in a burst: one booking is made for what they leave. */
const burst = 2000;

/** Keeps a number under which others find the bets of the slip. */
export class BookingCode extends BetslipPart {
  /** 0: there is none. */
  bookingId = 0;
  /** Which bets the number stands for, and which there are by now. */
  private booked = "";
  private current = "";

  override start() {
    this.own(this.betslip.cards.addListener(() => this.follow()));
  }

  /** Whether others would find what the slip holds at this moment. */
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
      // Without an answer the former number stays, and goes on standing for the former bets.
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

/** Prices don't count: they would make another booking of each push. */
const nameBet = ({ type, stake, selections }: DudCard): string =>
  [type, stake, ...selections.map(({ eventId }) => eventId)].join();
