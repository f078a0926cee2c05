import { button } from "./find";
import type { OpenApp } from "./openApp";

/** Follows a game of the demo player to the deposit, perhaps by a login, and comes back with 50 more. */
export async function depositInGame(
  { page, world }: Pick<OpenApp, "page" | "world">,
  onTheWay = async () => {},
) {
  const game = page.frameLocator("iframe");
  await game.getByRole("link", { name: "Deposit" }).click();
  await onTheWay();
  await button(page, "Back").waitFor();
  world.players.get("demo")!.book(50, "deposit");
  await button(page, "Back").click();
  await game.getByText("Your money: 300.50").waitFor();
}
