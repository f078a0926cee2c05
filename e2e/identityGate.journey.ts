import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import type { OpenApp } from "./support/openApp";
import { restart } from "./support/restart";

/** Logs in a player who has to prove first who they are. Returns the page on which they do. */
async function meetCheck({ page, world }: OpenApp) {
  world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
  await restart(page);
  await button(page, "Log in").click();
  await logIn(page, "demo-restricted");
  return page.frameLocator("iframe[title='Identity check']");
}

journey("a restricted player fails, tries again, and the link that waited opens", async (app) => {
  const { page } = app;
  const check = await meetCheck(app);
  await check.getByText("Leave").click();
  await text(page, /didn't work/).waitFor();
  await page.evaluate(() => window.rivolo?.openLink("dud://app/results/"));
  expect(await page.getByRole("tab").filter({ visible: true }).count()).toBe(0);

  await button(page, "Start the check").click();
  await check.getByText("Pass", { exact: true }).click();
  await page.getByRole("heading", { name: "Results" }).filter({ visible: true }).waitFor();
});

journey("who can't pass the identity check logs out, for somebody else to log in", async (app) => {
  const { page } = app;
  const check = await meetCheck(app);
  await check.getByText("Be refused").click();
  await button(page, "Log out").click();
  await button(page, "Log in").click();
  await logIn(page, "demo");
  await text(page, "250.50").waitFor();
});
