import type { Page } from "playwright-core";

/**
 * Counts from now on the components that React draws: a phone pays for each of them, and their number is
 * the same on every machine, however busy. The page is loaded anew, since React tells only those who were
 * there before it.
 */
export async function watchComponents(page: Page) {
  await page.addInitScript({ path: "e2e/speed/countComponents.js" });
  await page.reload();
}

/** A page that draws less than this in a second has nothing more to add. */
const fewComponents = 50;

/** How many were drawn since the last look, step by step, once the page has come to rest. */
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
