/**
 * Wraps the global timer functions on loading, so that timers started from then on can be cleared
 * together. Earlier ones aren't tracked.
 */
const running = new Set<ReturnType<typeof setTimeout>>();

for (const name of ["setTimeout", "setInterval"] as const) {
  const start = globalThis[name] as typeof setTimeout;
  Object.assign(globalThis, {
    [name](...given: Parameters<typeof setTimeout>) {
      const timer = start(...given);
      running.add(timer);
      return timer;
    },
  });
}

/** Clears all timers that a test has left. */
export function endTimers() {
  // This ends intervals too, and does nothing for timers that have already fired.
  for (const timer of running) clearTimeout(timer);
}
