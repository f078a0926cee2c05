import type { CasinoGamePages } from "../catalog/CasinoGamePages";

/** Lists that load in parallel: more would delay the visible ones. */
const atOnce = 4;

/** A queue that loads many lists, a few at a time. */
export class FirstPages {
  private running = 0;

  /**
   * `findNext` returns the most urgent list. It's called for each one, since the player may have
   * scrolled on.
   */
  constructor(private readonly findNext: () => CasinoGamePages | undefined) {}

  readonly run = () => {
    while (this.running < atOnce) {
      const pages = this.findNext();
      if (!pages) return;
      this.running++;
      pages.refresh().then(() => {
        this.running--;
        this.run();
      });
    }
  };
}
