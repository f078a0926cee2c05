/*
 * Follows one message from its arrival to its deletion in a single session of a logged-in player.
 * The message is posted to the sandbox over HTTP, and the rest happens in the page. The filter is
 * set before the gift is opened, so the last check can tell whether it survived the opening,
 * reading and deleting.
 */
import { expect } from "vitest";
import { button, buttonOf, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { swipe } from "./support/swipe";

journey("a message arrives, is filtered, read and deleted", async ({ page, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  // A picture that never loads must not keep the text hidden.
  await page.route("**/never.png", () => {});
  const body = '<p>Ten free spins are yours.</p><img src="/never.png">';
  const data = { subject: "A gift for you", body };
  await page.request.post("/sandbox/players/demo/messages", { data });
  await openPage("MessagesPage");
  await text(page, "Welcome to Rivolo").waitFor();
  await page.getByRole("radio", { name: "24 hours" }).click();
  await text(page, "Welcome to Rivolo").waitFor({ state: "detached" });
  // Matches only while the button's name says that the message is unread.
  const gift = button(page, /Unread, A gift for you/);
  await gift.click();
  await page.frameLocator("iframe").getByText("Ten free spins are yours.").click();
  await button(page, "Back").click();
  const read = buttonOf(page, "A gift for you");
  await read.waitFor();
  await swipe(read, -200);
  await button(page, "Delete A gift for you").click();
  // Looks inside the dialog because "Delete" alone would also match the button "Delete A gift for
  // you".
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await read.waitFor({ state: "detached" });
  // The filter for the last 24 hours still applies.
  expect(await page.getByText("Welcome to Rivolo").count()).toBe(0);
});
