import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { siteConfig } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openSheet } from "@/core/navigation/openPage";
import { returnToPage } from "@/core/navigation/returnTo";
import { BetslipPart } from "../BetslipPart";
import { listSlipRows, type SlipRow } from "./slipRows";

/** How the slip appears on pages: not at all, as a bar, as an open sheet, or as quick bet. */
export type CouponViewState = "empty" | "collapsed" | "expanded" | "quickDud" | "quickDudEdit";

export class BetslipSheet extends BetslipPart {
  viewState: CouponViewState = "empty";
  /**
   * The rows of the open slip. A new list only when rows are added or removed, not when prices change.
   */
  rows: readonly SlipRow[] = [];
  /** Whether the slip covers almost the whole page. */
  coversPage = false;
  /** How often the sheet was opened. Pages mounted since the last time lie above it. */
  openings = 0;
  private isOpen = false;

  override start() {
    const { betslip } = this;
    for (const part of [betslip, betslip.edited]) this.own(part.addListener(() => this.follow()));
    this.own(betslip.cards.addListener(() => this.listRows()));
    this.listRows();
  }

  setViewState(next: CouponViewState) {
    if (next === this.viewState) return;
    this.viewState = next;
    this.notify();
  }

  collapse() {
    this.setViewState(this.betslip.isEmpty ? "empty" : "collapsed");
  }

  /**
   * Opens the slip as a sheet; with `isCompact`, as a small one for a single bet. Resolves when it has
   * closed.
   */
  async open({ isCompact = false } = {}) {
    // Selects the slip itself, since the player may have last seen the placed bets.
    navigationValues.setValue("betslipIndex", { index: 0 });
    // This also ends quick bet.
    this.setViewState("expanded");
    // Several callers may open it. If it's open already, close the pages above it.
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
    // Shows the slip's bar again, unless the slip was emptied or quick bet turned on while the sheet was
    // open.
    if (this.viewState === "expanded") this.collapse();
    else this.notify();
  }

  /** Called when a tap has added an outcome. */
  onTapped() {
    const { selections, edited, cards } = this.betslip;
    const { expandedSingle } = siteConfig().bettingOptions.bettingModes;
    const hasSingles = cards.tabState.items.some(({ dudTypes }) => dudTypes.includes("single"));
    if (expandedSingle.enabled && hasSingles && selections.length === 1 && !edited.state) {
      this.open({ isCompact: true });
    }
  }

  /** Shows the bar when the first outcome is added, and hides it when the slip is empty again. */
  private follow() {
    const { isEmpty } = this.betslip;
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
