import type { OpenApp } from "./openApp";

/** Simulates a missing network from the app's next start on. Returns a function that restores it. */
export async function goOffline({ page, world }: OpenApp) {
  world.faults.add({ kind: "refuse_connections" });
  world.faults.add({ kind: "refuse", path: "/api/", code: 503 });
  const content = 'Object.defineProperty(navigator, "onLine", { get: () => "isOnline" in window })';
  await page.addInitScript({ content });
  return async () => {
    world.faults.clear();
    await page.evaluate(() => {
      Object.assign(window, { isOnline: true });
      dispatchEvent(new Event("online"));
    });
  };
}
