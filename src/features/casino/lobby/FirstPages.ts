import type { CasinoGamePages } from "../catalog/CasinoGamePages";

/** So many lists load at a time: more would keep those in sight waiting. */
const atOnce = 4;

/** Loads many lists, a few at a time. */
export class FirstPages {
  private running = 0;

  /** Finds the list whose turn it is; called anew each time, since the player moves on meanwhile. */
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
