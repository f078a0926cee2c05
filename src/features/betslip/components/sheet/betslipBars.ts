import type { ComponentType } from "react";
import type { CouponViewState } from "../../sheet/BetslipSheet";
import { QuickDudWidget } from "../quick/QuickDudWidget";
import { CollapsedCouponWidget } from "./CollapsedCouponWidget";

export interface BetslipBar {
  readonly Content: ComponentType;
  /** Without the bottom inset. */
  readonly height: number;
}

const collapsed = { Content: CollapsedCouponWidget, height: 56 };

/** The bar at the bottom of pages with prices, for each state of the slip. Missing: no bar. */
export const betslipBars: Partial<Record<CouponViewState, BetslipBar>> = {
  collapsed,
  // The bar is already rendered under the open sheet, so that it's visible when the sheet closes.
  expanded: collapsed,
  quickDud: { Content: QuickDudWidget, height: 44 },
};
