import type { PriceMove } from "./PriceArrow";

/** Whether an outcome is in the betslip; "loading" while it's being added. */
export type OddsSelection = "unselected" | "selected" | "loading";

/**
 * Props of a button with a price. A page has hundreds: with plain values and one shared `onTap`, each
 * only re-renders when its own price changes.
 */
export interface OddsButtonProps {
  /**
   * The outcome's id, passed to `onTap`. Lists reuse buttons for other outcomes: a new id removes the
   * arrow of the former outcome's price.
   */
  readonly eventId: number;
  readonly name?: string;
  /**
   * The team or player that the price belongs to, for screen readers, if only a row beside it shows
   * that.
   */
  readonly owner?: string;
  /** Formatted in the player's odds format; empty if there is no price. */
  readonly price: string;
  /**
   * The direction of the last price change. It's reset by the next push, but the arrow stays for 5 s.
   */
  readonly move?: PriceMove;
  readonly selection?: OddsSelection;
  readonly isLocked?: boolean;
  readonly isBoosted?: boolean;
  /** The price before the boost. */
  readonly formerPrice?: string;
  readonly onTap?: (eventId: number) => void;
  /** Called when the finger touches down: the tap refers to the price shown at that moment. */
  readonly onPressIn?: () => void;
}
