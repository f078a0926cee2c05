import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { siteConfig } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openSheet } from "@/core/navigation/openPage";
import { returnToPage } from "@/core/navigation/returnTo";
import { BetslipPart } from "../BetslipPart";
import { listSlipRows, type SlipRow } from "./slipRows";

/** How the slip shows itself around the pages: not at all, as a bar, as a sheet, or to bet with a tap. */
export type CouponViewState = "empty" | "collapsed" | "expanded" | "quickDud" | "quickDudEdit";

export class BetslipSheet extends BetslipPart {
  viewState: CouponViewState = "empty";
  /** What the open slip shows. Another list when rows come or go, and not when a price moves. */
  rows: readonly SlipRow[] = [];
  /** The whole slip lies over the page, of which next to nothing is in sight. */
  coversPage = false;
  /** How often it was opened: pages that came since the last time lie over it. */
  openings = 0;
  private isOpen = false;

  override start() {
    const { betslip } = this;
    this.own(betslip.addListener(() => this.follow()));
    this.own(betslip.cards.addListener(() => this.listRows()));
    this.listRows();
  }

  setViewState(next: CouponViewState) {
    if (next === this.viewState) return;
    this.viewState = next;
    this.notify();
  }

  collapse() {
    this.setViewState(this.betslip.selections.length > 0 ? "collapsed" : "empty");
  }

  /**
   * Shows the slip over the page; `isCompact` for one bet on one outcome, with no more than it needs.
   * Resolves when the player has closed it.
   */
  async open({ isCompact = false } = {}) {
    // Not the bets beside it, where the player may have been last.
    navigationValues.setValue("betslipIndex", { index: 0 });
    // From now on the player bets in here: taps on prices no longer do it at once.
    this.setViewState("expanded");
    // The bar, a booking and an answer may all want it. Meanwhile pages may have been opened over it.
    if (this.isOpen) {
      if (!returnToPage("ExpandedCouponPage")) returnToPage("ExpandedSingleWidget");
      return;
    }
    this.isOpen = true;
    this.openings += 1;
    analyticsTracker.trackScreenView("betslip");
    this.coversPage = !isCompact;
    this.notify();
    await (isCompact
      ? openSheet("ExpandedSingleWidget")
      : openSheet("ExpandedCouponPage", undefined, { isTall: true }));
    this.isOpen = false;
    this.coversPage = false;
    // Meanwhile it may have been emptied, or the player went over to bets with a tap.
    if (this.viewState === "expanded") this.collapse();
    else this.notify();
  }

  /** A tap has picked one more outcome. */
  onTapped() {
    const { selections, edited, cards } = this.betslip;
    const { expandedSingle } = siteConfig().bettingOptions.bettingModes;
    const hasSingles = cards.tabState.items.some(({ dudTypes }) => dudTypes.includes("single"));
    if (expandedSingle.enabled && hasSingles && selections.length === 1 && !edited.state) {
      this.open({ isCompact: true });
    }
  }

  /** With its first outcome the slip appears, and with the last one it goes. */
  private follow() {
    const isEmpty = this.betslip.selections.length === 0;
    if (this.viewState === "empty" || (isEmpty && !this.viewState.startsWith("quick"))) {
      this.collapse();
    }
  }

  private listRows() {
    const { cards, builder, edited } = this.betslip;
    const rows = listSlipRows({
      cards: cards.list,
      matches: builder.matches,
      editedIds: edited.state?.eventIds ?? [],
    });
    const isSame =
      rows.length === this.rows.length &&
      rows.every(({ key }, index) => key === this.rows[index]?.key);
    if (isSame) return;
    this.rows = rows;
    this.notify();
  }
}
