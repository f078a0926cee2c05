/*
 * Cashback is worked out, taken and checked in three places: the message, the balance and the
 * player's movements in the test world.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("cashback, from the first tap to the balance", async ({ page, world }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await button(page, "Menu").click();
  await button(page, /^My bonuses/).click();
  await button(page, "Casino cashback").click();
  await button(page, "Work it out").click();
  await button(page, /^Take.12\.40 €/).click();
  await text(page, "12.40 € has arrived on your balance").waitFor();
  await button(page, "OK").click();
  // 250.50 and the 12.40 of cashback make 262.90.
  await text(page, "262.90 €").waitFor();
  expect(await button(page, "Nothing to take right now").isEnabled()).toBe(false);
  const paid = world.players.get("demo")!.movements.filter(({ what }) => what === "cashback");
  // A single entry shows that it was paid out once.
  expect(paid.map(({ amount }) => amount)).toEqual([12.4]);
});
