/*
 * Loads the bets of a booking into the slip with two requests: one for the booked bets, the next
 * for those of their outcomes that are still offered, with current prices. The slip changes only
 * after the second answer, so a booking that can't be used leaves it alone. Tab and stakes follow
 * once the outcomes are in. The requests and the loading state belong to the filler, which is
 * shared with the part for shared bets.
 */
import type { CouponTab, DudType } from "@/core/config/couponTabs";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { stakeText } from "../cards/stakeText";
import { BookingCode } from "./BookingCode";
import { buildBookingByIdRequest } from "./bookingRequests";
import { readOfferedOutcomes, requestGamesInBooking } from "./offeredOutcomes";
import { type BookingModel, readBooking } from "./readBooking";
import { SharedDud } from "./SharedDud";
import { refuse, SlipFiller } from "./SlipFiller";

/** Booking: a number under which others find the bets of this slip, and loading the bets of others. */
export class BetslipBooking extends BetslipPart {
  readonly code: BookingCode;
  readonly shared: SharedDud;
  readonly filler: SlipFiller;

  constructor(betslip: BetslipController) {
    super(betslip);
    this.code = new BookingCode(betslip);
    // Must exist before `SharedDud`, which gets the same filler.
    this.filler = new SlipFiller(betslip);
    this.shared = new SharedDud(betslip, this.filler);
    for (const part of [this.code, this.shared, this.filler]) this.own(() => part.dispose());
    // `isLoading` reads the filler's state, so those who listen to this part must hear of its
    // changes.
    this.own(this.filler.addListener(() => this.notify()));
  }

  override start() {
    // The code listens to the slip's cards, which may not exist yet in the constructor.
    this.code.start();
  }

  /** While a booking or a shared bet is being loaded. */
  get isLoading(): boolean {
    return this.filler.isLoading;
  }

  /** Loads the bets of a booking into the slip. */
  requestBooking(bookingId: number) {
    this.filler.request(buildBookingByIdRequest(bookingId), ({ data: { details } }) => {
      // The backend's reason why it can't be opened.
      if (typeof details === "string") return refuse(details);
      const booking = readBooking(details);
      // `every` is also true for an empty list, so this covers a booking without bets as well as
      // bets without outcomes.
      if (booking.every(({ outcomes }) => outcomes.length === 0)) {
        return refuse(translate("DUD_BOOKING.ERROR_ALERT.EMPTY_SUBTITLE"));
      }
      if (this.betslip.isEmpty) this.load(booking, false);
      else askWhatToKeep((replaces) => this.load(booking, replaces));
    });
  }

  private load(booking: BookingModel, replaces: boolean) {
    const outcomes = booking.flatMap(({ outcomes }) => outcomes);
    // An outcome can be in several bets but enters the slip once: bets on 1, 2 and on 1, 3 give
    // three ids. The set's size is compared with the number of offered outcomes below.
    const eventIds = new Set(outcomes.map(({ eventId }) => eventId));
    this.filler.request(requestGamesInBooking(outcomes), ({ data }) => {
      const offered = readOfferedOutcomes(data);
      const left = [...eventIds].flatMap((eventId) => offered.get(eventId) ?? []);
      // Has to come before `fill`, or a booking that has ended would clear the slip.
      if (left.length === 0) return refuse(translate("DUD_BOOKING.ERROR_ALERT.DEAD_SUBTITLE"));
      // If the slip wasn't filled, the tab and the stakes must stay as they are too.
      if (!this.filler.fill(left, replaces)) return;
      enterBooking(this.betslip, booking);
      // With 8 and 9 booked and only 9 offered, 1 differs from 2, and the player is told before
      // the slip is shown.
      if (left.length === eventIds.size) return this.filler.showSlip();
      showAlert(translate("DUD_BOOKING.INFO_ALERT_DEAD_EVENTS.TITLE"), {
        style: "destructive",
        subtitle: translate("DUD_BOOKING.INFO_ALERT_DEAD_EVENTS.SUBTITLE"),
        primaryAction: { label: "OK", style: "ok", onPressed: () => this.filler.showSlip() },
      });
    });
  }
}

const askWhatToKeep = (load: (replaces: boolean) => void) =>
  showAlert(translate("DUD_BOOKING.INFO_ALERT.TITLE"), {
    style: "destructive",
    subtitle: translate("DUD_BOOKING.INFO_ALERT.NON_EMPTY_COUPON.SUBTITLE"),
    primaryAction: {
      label: translate("DUD_BOOKING.INFO_ALERT.CLEAR_BUTTON"),
      style: "destructive",
      onPressed: () => load(true),
    },
    lastAction: {
      label: translate("DUD_BOOKING.INFO_ALERT.KEEP_BUTTON"),
      style: "ok",
      onPressed: () => load(false),
    },
  });

/**
 * A type that isn't listed here falls back to the single tab.
 */
const tabs: Partial<Record<DudType, CouponTab>> = {
  multiple: "multipleTab",
  system: "systemTab",
  chain: "chainTab",
};

/**
 * Selects the tab that fits the booked bets, and enters their stakes where the player has entered none.
 */
function enterBooking({ cards, selections }: BetslipController, booking: BookingModel) {
  const [first, ...others] = booking;
  const { items } = cards.tabState;
  const find = (wanted?: CouponTab) => items.find(({ tab }) => tab === wanted);
  // Counts what is in the slip now, kept picks included, not what was booked. A booked multiple of
  // which one outcome is left, in a slip that was empty, therefore opens the single tab.
  const isOneBet = others.length === 0 && selections.length > 1;
  const item = (isOneBet && first && find(tabs[first.type])) || find("singleTab");
  if (item) cards.selectTab(item);
  for (const { type, stake, outcomes } of booking) {
    if (!stake?.gt(0)) continue;
    const eventIds = outcomes.map(({ eventId }) => eventId);
    // A single's stake goes to the card with its outcome; for other types, the type is enough.
    // Cards with a stake are passed over, so of two booked bets that fit the same card, the first
    // one sets the stake.
    const meant = cards.list.filter(
      (card) =>
        card.type === type &&
        card.stake === "" &&
        (type !== "single" || card.selections.some(({ eventId }) => eventIds.includes(eventId))),
    );
    for (const { id } of meant) cards.setCardStake(id, stakeText(stake));
  }
}
