import type { Browser, Page } from "playwright-core";

/** The arguments of each page benchmark. The folders contain release builds. */
export interface SpeedTools {
  readonly browser: Browser;
  readonly webFolder: string;
  /** A minimal React Native page that only shows "Ready", as a baseline. */
  readonly bareFolder: string;
}

/** Factor by which a cheap phone's processor is slower than this machine's. */
export const slowness = 4;

export async function slowDown(page: Page, rate = slowness) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate });
  return devTools;
}
