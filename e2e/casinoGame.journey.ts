/*
 * Casino games run in a frame, and these journeys check that the game and the app around it agree
 * on the player and the money. Links inside the game have to work in the app too: they lead a
 * guest to the login, and a player out of the game. Amounts are read in the frame first, because
 * they appear there once the game has loaded.
 */
import { depositInGame } from "./support/depositInGame";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a guest plays for fun, and then for money", async ({ page, openPage }) => {
  await openPage("CasinoGamePage", { gameId: "401001", title: "Copper Comet", mode: "fun" });
  const game = page.frameLocator("iframe");
  await game.getByText("For fun: 1000").waitFor();
  await game.getByRole("link", { name: "Play for money" }).click();
  await text(page, "Log in first").waitFor();
  await button(page, "Log in").click();
  await logIn(page);
  // The locator looks for the frame anew at each use, so it also finds the game that is loaded for
  // money after the login.
  await game.getByText("Demo Player plays for money").waitFor();
  await game.getByText("Your money: 250.50 EUR").waitFor();
});

journey("a dollar player wins, and the app bar says so", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page, "demo-dollar");
  await button(page, "Menu").waitFor();
  await openPage("CasinoGamePage", { catalogId: "1001", place: "deeplink" });
  const game = page.frameLocator("iframe");
  await game.getByText("Your money: 1200.00 USD").waitFor();
  await game.getByRole("button", { name: "Bet 5" }).click();
  const player = world.players.get("demo-dollar")!;
  // Spins until something is won. The random numbers are the same in each run.
  while (player.balanceOf() <= 1200) {
    // The wait starts before the tap, as a quick answer would otherwise be missed. Each round has
    // to finish before the balance is compared again.
    const answer = page.waitForResponse(/\/spin/);
    await game.getByRole("button", { name: "Spin" }).click();
    await answer;
  }
  await game.getByText("You won 100 USD").waitFor();
  // The app bar may put a space after the thousands. A balance of 1290 becomes "1290.00", and the
  // pattern then accepts both "1290.00 $" and "1 290.00 $". Cutting after the first digit works
  // for four digits before the point, so the balance has to stay below 10000.
  const [whole = "", cents] = player.balanceOf().toFixed(2).split(".");
  const balance = `${whole.slice(0, 1)}\\s?${whole.slice(1)}\\.${cents}\\s\\$`;
  await page
    .getByText(new RegExp(`^${balance}$`))
    .filter({ visible: true })
    .first()
    .waitFor();
});

journey("a deposit from within a game, and back", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await button(page, "Menu").waitFor();
  await openPage("CasinoGamePage", { gameId: "401001", title: "Copper Comet", mode: "real" });
  const game = page.frameLocator("iframe");
  await game.getByText("Your money: 250.50").waitFor();
  await depositInGame({ page, world });

  await game.getByRole("link", { name: "Leave the game" }).click();
  await button(page, "Menu").waitFor();
});
