import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const myBetsScenes: Readonly<Record<string, Scene>> = {
  my_bets: {
    async play({ page, openPage, take }) {
      await openPage("MyBetsPage");
      await text(page, "No bets here").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "Bets that you place appear here.").waitFor();
      await take("empty");
    },
  },
  my_bets_won: {
    async play({ page, world, openPage, take }) {
      const dud_win_notifications = { visible: true, defaultValue: true };
      world.settings.site.change({ features: { dud_win_notifications } });
      await page.evaluate(() => localStorage.clear());
      await page.reload();
      await openPage("LoginPage");
      await logIn(page);
      const game = world.sport.find(1, "live");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      // One of them wins.
      for (const price of [/2\.00$/, /3\.40$/, /4\.00$/]) await button(page, price).click();
      await openPage("ExpandedCouponPage");
      await page
        .getByLabel(/^Stake: /)
        .first()
        .waitFor();
      for (const stake of await page.getByLabel(/^Stake: /).all()) await stake.fill("5");
      await button(page, /^Place bet/).click();
      world.advance(3000);
      await button(page, "Close").click();
      await openPage("MyBetsPage");
      await text(page, "Open").waitFor();
      await take("open");
      while (!game.isOver) world.advance(60_000);
      await take("settled");
    },
  },
  my_bets_many: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("MyBetsPage");
      await text(page, "ID 60499").waitFor();
      await take("list");
    },
  },
};
