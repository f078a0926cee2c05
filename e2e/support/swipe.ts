import type { Locator } from "playwright-core";

const steps = 8;

/** Moves a finger so far to the right, or to the left below zero, from the middle of what it touches. */
export async function swipe(touched: Locator, way: number) {
  const page = touched.page();
  // What has just come over a page takes no touch yet.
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
