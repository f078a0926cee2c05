/*
 * A jackpot is watched until its amount changes, and then followed to one of its games, which
 * opens as a demo without a login.
 */
import { expect, vi } from "vitest";
import { button, buttonOf, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { timeout } from "./support/openApp";

journey(
  "a jackpot grows while the player looks, and leads to its games",
  async ({ page, world }) => {
    await tab(page, "Casino").click();
    await buttonOf(page, "Brass Games").click();
    // This fits amounts with two digits before the first space, such as "12 345.67 €".
    const amount = text(page, /^\d\d\s.*€$/);
    const before = await amount.textContent();
    // A minute passes in the test world at once, so the jackpot has grown without a real wait.
    world.advance(60_000);
    // A new amount arrives each second, and its digits roll.
    await vi.waitFor(async () => expect(await amount.textContent()).not.toBe(before), timeout);
    await button(page, "Next page").click();
    await text(page, "Orlandt JackPot").waitFor();
    await page.getByRole("textbox").filter({ visible: true }).fill("comet");
    await button(page, /Comet/).click();
    await button(page, "Demo").click();
    await page.frameLocator("iframe").last().getByText("Nobody's money").waitFor();
  },
);
