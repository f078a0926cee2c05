/*
 * Gets players back into their accounts: with a new password, a username sent by SMS, a link that
 * unblocks, or a code that links an account. What would reach a phone or a mailbox is read from
 * the sandbox, where the last word of the latest message is the part to use. Three of the journeys
 * end with the balance on screen, and the one for the username with the message itself.
 */
import type { Page } from "playwright-core";
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { restart } from "./support/restart";

/** Returns the last word of the latest message that the player was sent, such as a new password. */
async function readLastWord(page: Page, username: string): Promise<string> {
  const messages: string[] = await (await page.request.get(`/sandbox/messages/${username}`)).json();
  // The newest message is last in the list. "Your password is abc" would give "abc", and an empty
  // list gives an empty string.
  return messages.at(-1)?.split(" ").at(-1) ?? "";
}

journey("a password reset by SMS", async ({ page, world }) => {
  world.settings.partner.change({ sms_restrictions: [6] });
  await button(page, "Log in").click();
  await text(page, "Forgot password?").click();
  await text(page, "Choose your country").click();
  await page.getByRole("textbox", { name: "Search" }).fill("german");
  await text(page, "Germany").click();
  await page.getByLabel("Phone number +49").fill("15110 1001");
  await button(page, "Send SMS").click();
  await page.getByLabel(/^We.ve sent a code/).fill("123456");
  await button(page, "Confirm").click();
  await text(page, "Check your phone").waitFor();
  await button(page, "OK").click();
  await button(page, "Back").click();
  // Logging in with the password from the message proves that it was really changed.
  await logIn(page, "demo", await readLastWord(page, "demo"));
  await text(page, "250.50 €").waitFor();
});

journey("a forgotten username comes by SMS", async ({ page }) => {
  await button(page, "Log in").click();
  await text(page, "Forgot username?").click();
  // The same number as in the journey above, grouped differently and with its country code.
  await page.getByLabel("Phone number").fill("+49 151 101001");
  // Takes the last field with this label, in case the login form has one as well.
  await page.getByLabel("Password", { exact: true }).last().fill("demo");
  await button(page, "Send my username").click();
  await button(page, "OK").click();
  expect(await readLastWord(page, "demo")).toBe("demo");
});

journey("a blocked account is open again", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page, "demo-blocked");
  await button(page, "Unblock my account").click();
  await page.getByLabel("Email", { exact: true }).fill("demo-blocked@example.com");
  await button(page, "Send").click();
  await text(page, "Check your email").waitFor();
  // Here the last word is a link. Requesting it does what a tap in the email would, while the
  // app's page stays where it is. It has to happen before the second login.
  await page.request.get(await readLastWord(page, "demo-blocked"));
  await button(page, "OK").click();
  await button(page, "Log in").click();
  await logIn(page, "demo-blocked");
  await text(page, "75.00 €").waitFor();
});

journey("an account of another site is linked by a code", async ({ page, world }) => {
  world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
  await restart(page);
  await button(page, "Log in").click();
  await logIn(page, "demo-linked");
  await button(page, "Send me a code").click();
  // This button only replaces the first once a code was requested, so the code is typed after
  // that.
  await button(page, "Send another code").waitFor();
  await page.getByLabel("Code", { exact: true }).fill("123456");
  await button(page, "Continue").click();
  await text(page, "75.00 €").waitFor();
});
