/*
 * Covers how a login begins, lasts and ends: across reloads, after a wrong password, behind a
 * passcode and with a second factor. Reloads stand for new starts of the app, and a visible
 * balance shows that the player is logged in. Pages and links asked for too early have to wait
 * until the lock or the login is done.
 */
import { expect, vi } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn, logOut } from "./support/logIn";
import { timeout } from "./support/openApp";
import { enterPasscode, setUpPasscode } from "./support/passcode";

journey("a login lasts until the player logs out", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();

  await page.reload();
  await text(page, "250.50 €").waitFor();

  await logOut(page);
  await text(page, "Open an account").waitFor();

  // The logout has to outlast a new start too. A login left in storage would show the balance
  // again instead of "Join".
  await page.reload();
  await button(page, "Join").waitFor();
});

journey("a wrong password is told, and the right one still helps", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page, "demo", "dema");
  await text(page, "The username or password isn't right.").waitFor();
  // The message is closed first, since the form is needed again for the second try.
  await button(page, "OK").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
});

journey("nothing lies over the lock, and pages asked for open after it", async (app) => {
  const { page, openPage } = app;
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await setUpPasscode(app, "1234");

  await page.reload();
  await text(page, "Your passcode").waitFor();
  // Two pages are asked for while the lock is shown. After the passcode, the text of the second
  // has to appear.
  await openPage("LivePage");
  await openPage("ConfirmPasswordPage");
  // By now the login is restored, and any greeting would be open.
  await page.getByText("250.50 €").first().waitFor({ state: "attached" });
  expect(await page.getByRole("heading").allTextContents()).toEqual(["Your passcode"]);
  // The phone may still be held sideways, after a casino game.
  await page.setViewportSize({ width: 568, height: 320 });
  const readTop = async () => (await page.getByRole("heading").boundingBox())?.y;
  // The heading's top edge has to lie below the top of a screen only 320 high, or it would be cut
  // off. While there is no heading to measure, `readTop` gives undefined, the check fails and is
  // tried again.
  await vi.waitFor(async () => expect(await readTop()).toBeGreaterThan(0), timeout);
  await enterPasscode(page, "1234");
  await text(page, "Please enter your password to go on.").waitFor();
});

journey("a link waits for the login's second factor, even across a reconnect", async (app) => {
  const { page, world } = app;
  await button(page, "Log in").click();
  await logIn(page, "demo-factor");
  await text(page, "Trust this device").waitFor();

  // The connection breaks between the password and the second factor, so the half-finished login
  // has to be taken up again on a new one.
  world.faults.add({ kind: "break" });
  await page.evaluate(() => window.rivolo?.openLink("dud://app/settings/theme/"));
  const isBack = () => [...world.connections].some(({ session }) => session);
  // The code may be typed only when a connection has a session again; before that, it could go out
  // on a connection that is gone.
  await vi.waitFor(() => expect(isBack()).toBe(true), timeout);
  await page.getByLabel("Six digits from the app").fill("123456");
  await button(page, "Confirm").click();
  await page.getByRole("heading", { name: "Theme" }).waitFor();
  await button(page, "Back").click();
  await text(page, "75.00 €").waitFor();
});
