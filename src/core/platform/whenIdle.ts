/** However busy the phone is, after so many milliseconds it's time. */
const timeout = 3000;

/**
 * Settles once there is nothing more urgent to do. Nobody waits for the first page because of what
 * can wait.
 */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    // Not every browser tells.
    if (!("requestIdleCallback" in globalThis)) setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout });
  });
