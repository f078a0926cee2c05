/*
 * Follows two newcomers, one identified by their bank and one by a crypto wallet, until the app
 * shows the empty balance of a new account. Both journeys end with a look at the sandbox's
 * players, which tells what the page can't.
 */
import { expect, vi } from "vitest";
import { registrationForms } from "../sandbox/features/registration/forms";
import { inviteWallet } from "./support/cryptoWallet";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { timeout } from "./support/openApp";
import { openBankPage } from "./support/openBankPage";
import { openRegistration } from "./support/openRegistration";

journey("a newcomer shows their bank who they are, and is logged in", async (app) => {
  const { page, world } = app;
  const bank = await openBankPage(app);
  await bank.getByText("I’m Noor Vermeel").click();
  await bank.getByText("Go back to the app").click();
  await text(page, "0.00 €").waitFor();
  expect(world.players.get("noor")?.token).not.toBe("");
});

journey("a newcomer opens an account for their crypto wallet", async (app) => {
  const { page, world } = app;
  const features = { wallet_connect: { enabled: true } };
  await openRegistration(app, { ...registrationForms.short, features });
  await button(page, "Connect wallet").click();
  await inviteWallet(app, "a new wallet");
  const join = button(page, "Open an account with this wallet");
  // The first click leads to the form, and the same locator later submits it.
  await join.click();
  const email = page.getByRole("textbox", { name: "Email" });
  // Runs in the browser, so `document` is the app's. The focus may arrive late, so the check is
  // repeated until it holds or the timeout ends.
  const isInUse = () => email.evaluate((input) => input === document.activeElement);
  await vi.waitFor(async () => expect(await isInUse()).toBe(true), timeout);
  await email.fill("anna@post.example");
  await page.getByRole("textbox", { name: "Password" }).fill("Password1");
  await page.getByRole("checkbox").first().click();
  await join.click();
  await text(page, "Welcome").waitFor();
  await button(page, "Not now").click();
  await text(page, "0.00 €").waitFor();
  // Goes through the stored profiles instead of looking up a key, so a second account with the
  // same email would be counted, too.
  const emails = [...world.players.values()].map(({ profile }) => profile.fields.email);
  expect(emails.filter((one) => one === "anna@post.example")).toHaveLength(1);
});
