import type { Page } from "playwright-core";

/** Holds back the page's HTTP requests to these addresses. Returns a function that lets them through. */
export async function holdRequests(page: Page, address: string | RegExp) {
  let letThrough = () => {};
  const isOver = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(address, async (route) => {
    await isOver;
    await route.continue();
  });
  return letThrough;
}
