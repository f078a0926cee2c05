import type { PriceMove } from "./PriceArrow";

/** Whether a price is in the betslip; "loading" while it is on its way there. */
export type OddsSelection = "unselected" | "selected" | "loading";

/**
 * What a price on the screen knows. Hundreds of them stand there: plain values and one `onTap` for
 * all keep each from redrawing before its own price changes.
 */
export interface OddsButtonProps {
  /** Tells `onTap` which price it was, and a recycled button that it shows another one now. */
  readonly eventId: number;
  readonly name?: string;
  /** Whose price it is, where only a row beside it says so to those who see it. */
  readonly owner?: string;
  /** As the player reads it; empty where there is no price. */
  readonly price: string;
  /** Where the last change took the price. The arrow outlasts it. */
  readonly move?: PriceMove;
  readonly selection?: OddsSelection;
  readonly isLocked?: boolean;
  readonly isBoosted?: boolean;
  /** The price before the boost. */
  readonly formerPrice?: string;
  readonly onTap?: (eventId: number) => void;
  /** The finger has come down: what stands there at this moment is what it means. */
  readonly onPressIn?: () => void;
}
