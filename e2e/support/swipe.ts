import type { Locator } from "playwright-core";

const steps = 8;

/**
 * Swipes horizontally from the middle of an element: right by `way` in points, left if it's negative.
 */
export async function swipe(touched: Locator, way: number) {
  const page = touched.page();
  // Waits until the element takes taps: what has just opened doesn't yet.
  await touched.click({ trial: true });
  const box = await touched.boundingBox();
  if (!box) throw new Error("There is nothing to swipe.");
  const y = box.y + box.height / 2;
  const start = box.x + box.width / 2;
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", x?: number) =>
    devTools.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: x === undefined ? [] : [{ x, y }],
    });
  await touch("touchStart", start);
  for (let step = 1; step <= steps; step++) await touch("touchMove", start + (way * step) / steps);
  await touch("touchEnd");
}
