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

/** Those that are left, for a test that has ended. */
export function endTimers() {
  for (const timer of running) clearTimeout(timer);
}
