import type { Decimal } from "decimal.js";
import { useEffect, useState } from "react";
import { announce } from "@/core/platform/announce";
import { useScreenReader } from "@/core/platform/useScreenReader";

export interface SpokenPrice {
  readonly id: number;
  readonly price: Decimal;
  /** "Draw is down to 3.40". */
  readonly text: () => string;
}

/** An announcement takes one second, and 60 ms for each letter. */
const [pause, letter] = [1000, 60];

export const timeToHear = (text: string): number => pause + letter * text.length;

class PriceAnnouncer {
  private shown: readonly SpokenPrice[] = [];
  /** Ids of prices that fell, and whose announcement can't have been heard yet. */
  private readonly unheard = new Set<SpokenPrice["id"]>();
  private heardAt = 0;
  /**
   * Set if the last tap wasn't accepted, but announced these prices instead. The next tap is accepted
   * unless a price is lower by then than the announced one.
   */
  private answer?: { readonly prices: readonly SpokenPrice[]; readonly heardAt: number };

  follow(prices: readonly SpokenPrice[]) {
    const former = new Map(this.shown.map(({ id, price }) => [id, price]));
    this.shown = prices;
    const fallen = prices.filter(({ id, price }) => former.get(id)?.gt(price));
    if (fallen.length === 0) return;
    if (this.isHeard) this.unheard.clear();
    for (const { id } of fallen) this.unheard.add(id);
    this.say();
  }

  /** Returns whether the player can have heard the current prices. If not, announces them again. */
  readonly ensureAnnounced = (): boolean => {
    const isAnnounced = this.isHeard || this.isAnswered;
    if (!isAnnounced) this.say();
    this.answer = isAnnounced ? undefined : { prices: this.shown, heardAt: this.heardAt };
    return isAnnounced;
  };

  private get isAnswered(): boolean {
    const { answer, shown } = this;
    return (
      answer !== undefined &&
      performance.now() >= answer.heardAt &&
      shown.every(({ id, price }) =>
        answer.prices.some((told) => told.id === id && price.gte(told.price)),
      )
    );
  }

  private get isHeard(): boolean {
    return performance.now() >= this.heardAt;
  }

  private say() {
    const news = this.shown.filter(({ id }) => this.unheard.has(id));
    const text = news.map((price) => price.text()).join(", ");
    this.heardAt = text ? performance.now() + timeToHear(text) : 0;
    if (text) announce(text);
  }
}

/**
 * For buttons that accept the prices shown. Screen readers don't report changes in a focused button, so
 * each fall of a price is announced. Call the returned function on a tap: it tells whether the player
 * can have heard the current prices.
 */
export function usePriceAnnouncements(read: () => readonly SpokenPrice[]): () => boolean {
  const isReadOut = useScreenReader();
  const [announcer] = useState(() => new PriceAnnouncer());
  useEffect(() => announcer.follow(isReadOut ? read() : []));
  return announcer.ensureAnnounced;
}
