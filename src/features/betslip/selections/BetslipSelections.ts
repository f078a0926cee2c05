import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { BetslipPart } from "../BetslipPart";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import { SelectionFeed } from "./SelectionFeed";

/** The outcomes that the player picked, in the order of the taps, each kept current. */
export class BetslipSelections extends BetslipPart {
  /** A new list whenever an outcome is added, removed or changed, prices included. */
  all: readonly BetslipSelection[] = [];
  /** True while notifying of a change that comes from the backend, not from the player. */
  isFollowing = false;
  private readonly feeds = new Map<number, SelectionFeed>();
  private lastPickId = 0;

  /** Must be fast: hundreds of visible prices call it on each change. */
  has(eventId: number): boolean {
    return this.feeds.has(eventId);
  }

  find(eventId: number): BetslipSelection | undefined {
    return this.feeds.get(eventId)?.selection;
  }

  add(selection: BetslipSelection) {
    this.lastPickId += 1;
    const picked = { ...selection, pickId: this.lastPickId };
    const feed = new SelectionFeed(this.betslip.backend, picked);
    this.feeds.set(selection.eventId, feed);
    this.own(() => feed.dispose(), selection.eventId);
    feed.addListener(() => (feed.isGone ? this.drop(selection) : this.follow()));
    feed.start();
    this.update();
  }

  remove(eventIds: readonly number[]) {
    for (const eventId of eventIds) {
      this.feeds.delete(eventId);
      this.disposeOwned(eventId);
    }
    this.update();
  }

  /** The player bets at these prices: they no longer count as changed. */
  acceptPrices(seen: readonly BetslipSelection[]) {
    for (const selection of seen) {
      this.feeds.get(selection.eventId)?.accept(selectionOdds(selection));
    }
    this.update();
  }

  private drop({ eventId }: BetslipSelection) {
    this.betslip.takeOut([eventId]);
    showToast(translate("COUPON.ERRORS.DUD_SELECTION_ERROR"), { type: "error" });
  }

  private follow() {
    this.isFollowing = true;
    this.update();
    this.isFollowing = false;
  }

  private update() {
    this.all = [...this.feeds.values()].map(({ selection }) => selection);
    this.notify();
  }
}
