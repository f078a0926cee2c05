import { siteConfig } from "@/core/config/siteConfig";
import { openSheet } from "@/core/navigation/openPage";
import { BetslipPart } from "../BetslipPart";

/** How the slip shows itself around the pages: not at all, as a bar, as a sheet, or to bet with a tap. */
export type CouponViewState = "empty" | "collapsed" | "expanded" | "quickDud" | "quickDudEdit";

export class BetslipSheet extends BetslipPart {
  viewState: CouponViewState = "empty";

  override start() {
    this.own(this.betslip.addListener(() => this.follow()));
  }

  setViewState(next: CouponViewState) {
    if (next === this.viewState) return;
    this.viewState = next;
    this.notify();
  }

  collapse() {
    this.setViewState(this.betslip.selections.length > 0 ? "collapsed" : "empty");
  }

  /** Resolves when the player has closed it. */
  async open() {
    this.setViewState("expanded");
    await openSheet("ExpandedCouponPage");
    this.collapse();
  }

  /** A tap has picked one more outcome. */
  onTapped() {
    const { expandedSingle } = siteConfig().bettingOptions.bettingModes;
    const isFirst = this.betslip.selections.length === 1;
    if (expandedSingle.enabled && isFirst && !this.betslip.edited.state) this.open();
  }

  /** With its first outcome the slip appears, and with the last one it goes. */
  private follow() {
    const isEmpty = this.betslip.selections.length === 0;
    if (this.viewState === "empty" || (isEmpty && !this.viewState.startsWith("quick"))) {
      this.collapse();
    }
  }
}
