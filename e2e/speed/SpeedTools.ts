import type { Browser, Page } from "playwright-core";

/** What a benchmark of pages gets. The folders hold release builds. */
export interface SpeedTools {
  readonly browser: Browser;
  readonly webFolder: string;
  /** A page of the same framework that only says "Ready". */
  readonly bareFolder: string;
}

/** The processor of a cheap phone, next to this one's. */
export const slowness = 4;

export async function slowDown(page: Page, rate = slowness) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate });
  return devTools;
}
