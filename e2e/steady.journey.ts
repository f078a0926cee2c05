import { expect } from "vitest";
import { text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { watchMoves } from "./support/watchMoves";

journey("what opens before the player is back stands still", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  world.faults.add({ kind: "delay", way: "out", ms: 2000, command: "restore_login" });
  for (const name of ["SettingsPage", "UserPage"] as const) {
    await page.reload();
    await openPage(name);
    const readMoves = await watchMoves(page);
    await text(page, "250.50 €").waitFor();
    await page.waitForTimeout(500);
    expect(await readMoves()).toEqual([]);
  }
});
