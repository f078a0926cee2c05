import { announce } from "@/core/platform/announce";
import { timeToHear } from "./usePriceAnnouncements";

interface ChangedPrice {
  readonly id: number;
  readonly price: number;
  /** The announcement, such as "Changed: draw 3.40". */
  readonly text: string;
  /** Time of the last change for the worse, such as a lower price or another outcome. */
  readonly changedAt: number;
}

/** For this many ms, players are assumed to remember what they heard. */
const memory = 30_000;

/** The price announced instead of accepting the last tap. */
let told: { readonly id: number; readonly price: number; readonly heardAt: number } | undefined;

/**
 * For buttons that bet at a single tap. There are too many to announce every fall of a price, as
 * `usePriceAnnouncements` does. Returns true if the player can know the current price; otherwise
 * announces it and returns false, and the next tap counts.
 */
export function ensurePriceAnnounced({ id, price, text, changedAt }: ChangedPrice): boolean {
  const now = performance.now();
  const isTold =
    told?.id === id && price >= told.price && now >= told.heardAt && now < told.heardAt + memory;
  if (isTold || now >= changedAt + memory) {
    told = undefined;
    return true;
  }
  told = { id, price, heardAt: now + timeToHear(text) };
  announce(text);
  return false;
}
