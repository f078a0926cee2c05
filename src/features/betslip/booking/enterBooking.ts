/*
 * Chooses the tab that suits a booking whose outcomes already lie in the slip, then copies the
 * booked stakes onto matching cards. It adds no selections itself, so the slip must be filled
 * first.
 */
import type { CouponTab, DudType } from "@/core/config/couponTabs";
import type { BetslipController } from "../BetslipController";
import { stakeText } from "../cards/stakeText";
import type { BookingModel } from "./readBooking";

const tabs: Partial<Record<DudType, CouponTab>> = {
  multiple: "multipleTab",
  system: "systemTab",
  chain: "chainTab",
};

/** Shows the booked bets as they were made, with their stakes. What the player has entered stays. */
export function enterBooking({ cards, selections }: BetslipController, booking: BookingModel) {
  const [first, ...others] = booking;
  const { items } = cards.tabState;
  const find = (wanted?: CouponTab) => items.find(({ tab }) => tab === wanted);
  const isOneBet = others.length === 0 && selections.length > 1;
  // Several bets, a slip of one selection or a tab that isn't found lead to the single tab.
  const item = (isOneBet && first && find(tabs[first.type])) || find("singleTab");
  if (item) cards.selectTab(item);
  for (const { type, stake, outcomes } of booking) {
    if (!stake?.gt(0)) continue;
    const eventIds = outcomes.map(({ eventId }) => eventId);
    // Type alone would match every single card, so singles must also share an outcome with the
    // booked bet.
    const meant = cards.list.filter(
      (card) =>
        card.type === type &&
        card.stake === "" &&
        (type !== "single" || card.selections.some(({ eventId }) => eventIds.includes(eventId))),
    );
    for (const { id } of meant) cards.setCardStake(id, stakeText(stake));
  }
}
