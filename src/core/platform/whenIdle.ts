/** Resolves after this many milliseconds at the latest, however busy the JS thread is. */
const timeout = 3000;

/** Resolves when the JS thread is idle. For work that must not delay the first page. */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    // Some browsers lack `requestIdleCallback`.
    if (!("requestIdleCallback" in globalThis)) setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout });
  });
