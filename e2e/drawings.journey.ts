/*
 * Checks that an animated drawing plays, comes to rest and loads without any foreign host. It
 * reads the canvas as a picture again and again and compares the results, using the `setTimeout`
 * of Node that returns a promise.
 */
import { setTimeout } from "node:timers/promises";
import { expect, vi } from "vitest";
import { journey } from "./support/journey";
import { timeout } from "./support/openApp";

journey("a drawing moves for a moment, by the app's own files alone", async (app) => {
  const { page, openPage } = app;
  const hosts = new Set<string>();
  // Listens before the page with the drawing is opened, so that the requests for its files are
  // among those collected.
  page.on("request", (request) => hosts.add(new URL(request.url()).hostname));
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await openPage("ComponentsPage", { group: "states" });

  const drawing = page.getByTestId("RiveComponent_assets/rives/receipt.riv").first();
  const look = () =>
    drawing.locator("canvas").evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL());
  // One may be empty, and one the drawing at rest.
  const pictures = new Set<string>();
  // The set keeps equal pictures once, so more than two means at least three different ones. Take
  // away an empty one and the one at rest, and at least one is left that shows movement.
  await vi.waitFor(async () => expect(pictures.add(await look()).size).toBeGreaterThan(2), timeout);
  const isStill = async () => {
    const before = await look();
    await setTimeout(400);
    return before === (await look());
  };
  // Tried again until two pictures, taken 400 ms apart, are the same. This must come after the
  // check for movement, since a drawing that never began would be still too.
  await vi.waitFor(async () => expect(await isStill()).toBe(true), timeout);
  expect([...hosts]).toEqual(["localhost"]);
});
