const counters: { readonly what: string; readonly count: () => number }[] = [];

/** Knows what a test has started, so that nothing is left running when it ends. */
export const openHandles = {
  watch(what: string, count: () => number) {
    counters.push({ what, count });
  },

  /** Names what still runs, and forgets it. */
  takeLeftovers(): string[] {
    return counters
      .splice(0)
      .filter(({ count }) => count() > 0)
      .map(({ what, count }) => `${count()} × ${what}`);
  },
};
