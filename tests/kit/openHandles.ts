const counters: { readonly what: string; readonly count: () => number }[] = [];

/** Counts the listeners and subscriptions that a test opens, to find those that it leaves. */
export const openHandles = {
  watch(what: string, count: () => number) {
    counters.push({ what, count });
  },

  /** Returns what is still open, and starts over. */
  takeLeftovers(): string[] {
    return counters
      .splice(0)
      .filter(({ count }) => count() > 0)
      .map(({ what, count }) => `${count()} × ${what}`);
  },
};
