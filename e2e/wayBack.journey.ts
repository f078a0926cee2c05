/*
 * Follows the browser's back and forward buttons through layers, a deposit, a reload and the
 * framed app of a wide window. Each step relies on the history that the steps before it have left.
 */
import { expect } from "vitest";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("the browser's way back closes what lies on top, and no page twice", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await button(page, "Menu").click();
  await button(page, "Log out").click();
  // The prompt ignores taps and the back button until it could have been read.
  await button(page, "Stay").click({ trial: true });
  // One step closes one layer: this one the prompt, the next one the menu beneath it.
  await page.goBack();
  await button(page, "Stay").waitFor({ state: "hidden" });
  await button(page, "Log out").waitFor();
  await page.goBack();
  await button(page, "Log out").waitFor({ state: "hidden" });

  await button(page, "Deposit").click();
  await button(page, /Velmo/).click();
  await page.getByLabel("Amount").filter({ visible: true }).fill("50");
  await button(page, /^Deposit 50/).click();
  await page.frameLocator("iframe").getByText("Pay", { exact: true }).click();
  await text(page, "Deposit received").waitFor();
  await button(page, "OK").click();
  await tab(page, "Live").waitFor();
  // Going forward mustn't bring the finished deposit back, which would cover the tab.
  await page.goForward();
  await tab(page, "Live").click();

  await button(page, "Search").click();
  await button(page, "Back").waitFor();
  // The history entry of the open search outlives the reload, so the app has to clear it away.
  await page.reload();
  await tab(page, "Live").click();
  // The search has closed, and its entry in the browser's history is gone.
  await page.waitForFunction(() => history.state === null);
  await page.goBack();
  // The blank page came before the app, so one step reaches it only if no entry is left over.
  expect(page.url()).toBe("about:blank");
});

journey(
  "in a wide window, the app stands in a frame, and the way back leads through it",
  async (app) => {
    const { page } = app;
    await page.setViewportSize({ width: 1440, height: 900 });
    await page.reload();
    const phone = page.frameLocator("iframe");
    await phone.getByRole("button", { name: "Log in" }).click();
    await phone.getByLabel("Password", { exact: true }).waitFor();
    // An iframe shares the history of its tab, so going back outside closes the login inside.
    await page.goBack();
    await phone.getByLabel("Password", { exact: true }).waitFor({ state: "detached" });
    await phone.getByRole("tab", { name: "Live" }).click();
  },
);
