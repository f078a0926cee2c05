import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn, logOut } from "./support/logIn";

journey("a page goes on by itself after a break", async ({ page, world }) => {
  await button(page, /^Lindholm/).click();
  await button(page, /^Draw/).waitFor();

  world.faults.add({ kind: "refuse_connections" });
  world.faults.add({ kind: "break" });
  await text(page, "Reconnecting").waitFor();

  world.sport.find(1, "live").setPrices("P1XP2", 2, 3.45, 4);
  world.faults.clear();
  await button(page, "Draw 3.45").waitFor();
  await text(page, "Reconnecting").waitFor({ state: "hidden" });
});

journey("a break during the logout doesn't leave the player logged in", async ({ page, world }) => {
  await button(page, "Log in").click();
  await logIn(page);
  world.faults.add({ kind: "break", command: "logout", frames: 1 });
  await logOut(page);
  await text(page, "Open an account").waitFor();

  await page.reload();
  await button(page, "Join").waitFor();
});
