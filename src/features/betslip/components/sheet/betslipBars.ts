import type { ComponentType } from "react";
import type { CouponViewState } from "../../sheet/BetslipSheet";
import { QuickDudWidget } from "../quick/QuickDudWidget";
import { CollapsedCouponWidget } from "./CollapsedCouponWidget";

export interface BetslipBar {
  readonly Content: ComponentType;
  /** Without the room that the phone's lower edge needs. */
  readonly height: number;
}

const collapsed = { Content: CollapsedCouponWidget, height: 56 };

/** What stands at the foot of pages with prices, by how the slip shows itself; else nothing. */
export const betslipBars: Partial<Record<CouponViewState, BetslipBar>> = {
  collapsed,
  // It's there when the sheet has gone.
  expanded: collapsed,
  quickDud: { Content: QuickDudWidget, height: 44 },
};
