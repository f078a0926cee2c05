import { button } from "./find";
import type { OpenApp } from "./openApp";

/**
 * Taps "Deposit" in a game, runs `onTheWay`, such as a login, adds 50 to the balance and returns to the
 * game.
 */
export async function depositInGame(
  { page, world }: Pick<OpenApp, "page" | "world">,
  onTheWay = async () => {},
) {
  const game = page.frameLocator("iframe");
  await game.getByRole("link", { name: "Deposit" }).click();
  await onTheWay();
  // The game has a "Back", too.
  await page.getByRole("heading", { name: "Deposit", exact: true }).waitFor();
  world.players.get("demo")!.book(50, "deposit");
  await button(page, "Back").click();
  await game.getByText("Your money: 300.50").waitFor();
}
