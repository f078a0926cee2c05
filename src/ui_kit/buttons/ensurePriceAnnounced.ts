import { announce } from "@/core/platform/announce";
import { timeToHear } from "./usePriceAnnouncements";

interface ChangedPrice {
  readonly id: number;
  readonly price: number;
  /** "Changed: draw 3.40". */
  readonly text: string;
  /** When something worse took the place of what may have been read out. */
  readonly changedAt: number;
}

/** So long somebody may think over what they have heard. */
const memory = 30_000;

/** What the last tap was told instead of being taken. */
let told: { readonly id: number; readonly price: number; readonly heardAt: number } | undefined;

/**
 * For prices that a tap bets at: there are too many to say whatever falls, as `usePriceAnnouncements` does.
 * Unless the player can know what stands there, it's said now, and the next tap counts.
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
