/*
 * Puts players before a check of who they are and follows the ways out of it: passing, failing and
 * trying again, or logging out. Links that arrive meanwhile have to wait and may open only after
 * the check. `meetCheck` prepares the first two journeys with a provider's page in an iframe; the
 * third uses a form of the app itself, under another brand.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import type { OpenApp } from "./support/openApp";
import { restart } from "./support/restart";

/** Logs in a player who first has to verify their identity. Returns the provider's page. */
async function meetCheck({ page, world }: OpenApp) {
  world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
  await restart(page);
  await button(page, "Log in").click();
  await logIn(page, "demo-restricted");
  // The locator isn't bound to one frame; it looks the frame up anew at each use. That's why
  // `check` still works for the second attempt, after the first page has been left.
  return page.frameLocator("iframe[title='Identity check']");
}

journey("a restricted player fails, tries again, and the link that waited opens", async (app) => {
  const { page } = app;
  const check = await meetCheck(app);
  await check.getByText("Leave").click();
  await text(page, /didn't work/).waitFor();
  await page.evaluate(() => window.rivolo?.openLink("dud://app/results/"));
  // The link was sent while the check was still open. A visible tab would mean that the player had
  // got past it.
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

journey("players confirm who they are before any link leads on, or log out", async (app) => {
  const { page, world } = app;
  world.players.get("demo")?.change({ country_code: "BR", phone: "5511987650000" });
  // The brand is handed over as an argument, because the inner function runs in the page and can't
  // see variables from here.
  const setBrand = (brand: string) =>
    page.evaluate((brand) => window.rivolo?.setBrand(brand), brand);
  // Opens the login under one brand and logs in under the other. Waiting for the field in between
  // makes sure that the first brand's form is there before the switch.
  const logInThere = async () => {
    await setBrand("rivolo");
    await button(page, "Log in").click();
    // This brand has another login form.
    await page.getByLabel("Email or username").waitFor();
    await setBrand("rivolo_br");
    await logIn(page);
  };
  // The first round only looks around: it visits the date of birth and the terms, comes back each
  // time and logs out unconfirmed. The second round then starts from a new login.
  await logInThere();
  await page.getByRole("button", { name: /^Date of birth/ }).click();
  await button(page, "Back").click();
  await text(page, "national betting terms").click();
  await button(page, "Back").click();
  await button(page, "Log out").click();

  await logInThere();
  const confirm = button(page, "Confirm");
  await confirm.waitFor();
  // Three links in a row, all before the confirmation. The theme comes last, so it's the one that
  // has to open.
  for (const link of ["results/", "sport/live/", "settings/theme/"]) {
    await page.evaluate((link) => window.rivolo?.openLink(link), `dud://app/${link}`);
  }
  // The last two digits of a CPF are computed from the nine before them. For 123456789 they are 0
  // and 9, so this number is well formed.
  await page.getByLabel("Tax number (CPF)").fill("12345678909");
  await button(page, "Check").click();
  await button(page, "OK").click();
  await confirm.click();
  await page.getByRole("heading", { name: "Theme" }).waitFor();
  await button(page, "Back").click();
  // Only the last link was opened.
  await button(page, "Menu").waitFor();
});
