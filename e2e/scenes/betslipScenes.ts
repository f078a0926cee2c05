import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const betslipScenes: Readonly<Record<string, Scene>> = {
  betslip: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const game = world.sport.find(1, "coming");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Draw 3.40").click();
      await openPage("ExpandedCouponPage");
      const stake = page.getByLabel("Stake: Draw");
      await stake.fill("1000");
      await text(page, "Your balance is too low for this stake").waitFor();
      await take("too_much");
      game.setPrices("P1XP2", 2, 3.1, 4);
      world.push();
      await text(page, "3.10").waitFor();
      await stake.fill("10");
      await take("price_changed");
      world.faults.add({ kind: "break", moment: "during", command: "create_bets", frames: 1 });
      await button(page, "Accept new prices 10.00 €").click();
      await text(page, "We don’t know whether your bet was placed").waitFor();
      await take("unknown");
      await button(page, "Later").click();
      await button(page, "Place bet 10.00 €").click();
      await text(page, "Place this bet once more?").waitFor();
      await take("once_more");
    },
  },
  betslip_money: {
    async play({ page, world, openPage, take }) {
      const range = { type: 0, entireAmount: false };
      world.settings.partner.change({
        tax_type: 4,
        tax_percent: 5,
        tax_amount_ranges: [
          { ...range, from: 0, to: 1000, percent: 0 },
          { ...range, from: 1000, to: 1_000_000, percent: 12.5 },
        ],
      });
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const games = [...world.sport.games].filter(({ sport, isLive }) => sport.id === 1 && !isLive);
      for (const game of games.slice(0, 3)) {
        game.setPrices("P1XP2", 2, 3.4, 4);
        await openPage("GamePage", { gameId: game.item.id });
        await button(page, "Draw 3.40").click();
      }
      await openPage("ExpandedCouponPage");
      await page.getByLabel("Stake:").fill("40");
      await text(page, "Payout after tax").waitFor();
      await take("taxes");
      await openPage("AccumulatorBonusPage");
      await text(page, "8 - 20").waitFor();
      await take("bonus_rules");
    },
  },
  betslip_stake: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ betting_options: { counter_offer: { enabled: true } } });
      world.settings.partner.change({ is_counter_offer_available: 1, odds_raised_percent: 10 });
      // Otherwise the app starts with the site's settings of the last time.
      await page.evaluate(() => localStorage.clear());
      await page.reload();
      const games = [...world.sport.games].filter(({ sport, isLive }) => sport.id === 1 && !isLive);
      for (const game of games.slice(0, 2)) {
        game.setPrices("P1XP2", 2, 3.4, 4);
        await openPage("GamePage", { gameId: game.item.id });
        await button(page, "Draw 3.40").click();
      }
      await openPage("ExpandedCouponPage");
      await page.getByLabel("Stake: Multiple").fill("5");
      await take("guest");
      await button(page, "Log in to bet").click();
      await logIn(page, "demo-bonus");
      await text(page, "Use a free bet").waitFor();
      await page.getByLabel("Stake: Multiple").focus();
      await take("typing");
      await page.getByRole("switch", { name: "Use a free bet" }).click();
      await text(page, "Choose a free bet").waitFor();
      await page.getByRole("radio", { name: "10.00 €" }).click();
      await take("free_bets");
      await button(page, "Confirm").click();
      await button(page, "Place bet").waitFor();
      await take("free_bet");
      await page.getByRole("switch", { name: "Ask for a better price" }).click();
      await take("counter_offer");
    },
  },
};
