/*
 * Looks at the home page when the network or the editors' content is missing, and at the stories
 * that start from it. What was loaded at a first start has to be enough for a second one without a
 * network.
 */
import { button, tab, text } from "./support/find";
import { goOffline } from "./support/goOffline";
import { journey } from "./support/journey";

journey("home without a network at the second start", async (app) => {
  const { page } = app;
  const showsHome = async () => {
    await tab(page, "Home").click();
    await page.getByTestId("TopBanners_TopBannerWidget").first().waitFor();
    await button(page, "Cup final").waitFor();
    await button(page, "Racing").waitFor();
  };
  // The first visit has to be complete before the network goes, because the second start can only
  // show what was stored by then.
  await showsHome();
  const goOnline = await goOffline(app);
  await page.reload();
  await showsHome();
  // By now a lost connection would show its notice.
  await page.waitForTimeout(2000);
  await page.getByText("No internet connection").waitFor({ state: "hidden" });
  await button(page, "Cup final").click();
  await button(page, "Close stories").click();
  await goOnline();
  // Once the network is back, a button that begins with "X " has to appear.
  await button(page, /^X /).waitFor();
});

journey("stories lead from one to the next, and back home", async ({ page }) => {
  await tab(page, "Home").click();
  await button(page, "Cup final").click();
  await button(page, "Next story").click();
  await button(page, "Close stories").click();
  await tab(page, "Home").waitFor();
});

journey("home goes on to its last words, though nothing of the editors comes", async (app) => {
  const { page, world } = app;
  // On a screen this small the last text lies far below the fold, so reaching it takes real
  // scrolling.
  await page.setViewportSize({ width: 320, height: 568 });
  await tab(page, "Home").waitFor();
  // Two faults are needed, one for the command `get` and one for the addresses under `/api`.
  for (const way of [{ command: "get" }, { path: "/api" }]) {
    world.faults.add({ kind: "drop", way: "out", ...way });
  }
  await tab(page, "Home").click();
  // A trial click scrolls to the text, and fails if something covers it.
  await text(page, /^Betting can be addictive/).click({ trial: true });
});
