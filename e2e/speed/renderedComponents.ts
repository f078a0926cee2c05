import type { Page } from "playwright-core";

/**
 * Starts counting the components that React renders. Unlike times, their number is the same on every
 * machine, however busy. Reloads the page, since React only looks for the hook when it starts.
 */
export async function watchComponents(page: Page) {
  await page.addInitScript({ path: "e2e/speed/countComponents.js" });
  await page.reload();
}

/** Below this number of components a second, the page counts as idle. */
const fewComponents = 50;

/**
 * Waits until the page is idle. Returns the number of components rendered since the last call, step by
 * step.
 */
export async function takeSteps(page: Page): Promise<readonly number[]> {
  const steps: number[] = [];
  let news: number[];
  do {
    await page.waitForTimeout(1000);
    news = await page.evaluate(() => (window as unknown as { steps: number[] }).steps.splice(0));
    steps.push(...news);
  } while (sumUp(news) > fewComponents);
  return steps;
}

export const sumUp = (steps: readonly number[]): number =>
  steps.reduce((sum, count) => sum + count, 0);
