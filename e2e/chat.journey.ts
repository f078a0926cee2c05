/*
 * The chat panel leads to three talks: with support, with a betting assistant and with other
 * players. Each journey leaves the talk for something else, such as a new password, a bet or a
 * deposit, and the app has to carry that out around the frame in which the talk runs.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey(
  "a guest who can't log in asks, looks elsewhere and goes on talking",
  async ({ page, openPage }) => {
    await openPage("LoginPage");
    await button(page, "Ask somebody").click();
    await button(page, "Talk with other players").click();
    // The login page is already open below, so the chat closes.
    await page.getByTestId("ChatPanel_players").getByRole("button", { name: "Log in" }).click();
    // The button for logging in has closed the chat, so it is opened again from the same page.
    await button(page, "Ask somebody").click();
    await button(page, "Ask our support").click();
    const talk = page.frameLocator("iframe");
    await talk.getByLabel("Message").fill("I forgot my password");
    await talk.getByLabel("Message").press("Enter");
    await talk.getByText("Get a new password").press("Enter");
    await page.getByRole("heading", { name: "Forgot password" }).waitFor();
    await button(page, "Back").click();
    // The message is still there after the visit to the other page, so the talk went on instead of
    // starting over.
    await talk.getByText("I forgot my password").waitFor();
    await button(page, "Close").click();
    await button(page, "Ask somebody").waitFor();
  },
);

journey("what the assistant finds becomes a bet", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await button(page, "Ask somebody").click();
  await button(page, "Ask the betting assistant").click();
  const talk = page.frameLocator("iframe");
  await talk.getByLabel("Message").fill("Many goals, please");
  await talk.getByLabel("Message").press("Enter");
  await talk.getByRole("button", { name: "Add to the betslip" }).first().press("Enter");
  // The slip's bar lies below the talk.
  const bar = page.getByRole("button", { name: /^Betslip: 1 selection/, includeHidden: true });
  // The bar is covered by the talk and can't be seen yet, so being in the document has to be
  // enough. Waiting for it here makes sure that the pick has arrived before the talk is closed.
  await bar.first().waitFor({ state: "attached" });
  await button(page, "Close").click();
  await button(page, /^Betslip: 1 selection/).click();
  await page.getByLabel(/^Stake: /).fill("10");
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Bet accepted").waitFor();
  expect(world.players.get("demo")?.bets.size).toBe(1);
});

journey("who pays in to write in the players' chat can write", async ({ page, openPage }) => {
  await openPage("LoginPage");
  await logIn(page, "demo-history");
  await button(page, "Deposit").waitFor();
  await button(page, "Ask somebody").click();
  await button(page, "Talk with other players").click();
  await text(page, "You can read, but not write").waitFor();
  // The page has a deposit button of its own, so the one in the dialog is meant.
  await page.getByRole("alertdialog").getByRole("button", { name: "Deposit" }).click();
  await text(page, "Tolvi coins").click();
  await page.getByRole("radio", { name: "50", exact: true }).click();
  await button(page, /^Deposit.50\.00 €/).click();
  await button(page, "OK").click();
  // Filling waits until the field can be edited, so this line is the check itself: it fails if the
  // player may still only read.
  await page.frameLocator("iframe").getByLabel("Message").fill("Hello");
});
