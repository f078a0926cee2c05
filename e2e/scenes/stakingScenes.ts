/*
 * Plays the token pages: staking, the token's rate on the home page, and lending. The username
 * decides which accounts a player has, and with that whether staking opens or a prompt to change
 * accounts appears. Scenes that need other site settings change them first, restart, and log in
 * afterwards. The amounts are chosen around the balance, so they depend on the sandbox's players.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const stakingScenes: Readonly<Record<string, Scene>> = {
  staking: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-wallets-kzq");
      await openPage("StakingPage");
      await page.getByLabel("Amount").fill("1000");
      await take("stake");
      // 1000 is accepted and 3001 is more than the player can stake. 1250.50 then goes through and
      // also shows that decimals are kept.
      await page.getByLabel("Amount").fill("3001");
      await take("too_much");
      await page.getByLabel("Amount").fill("1250.50");
      // The dots in the pattern stand for any character, so it matches whatever kind of space or
      // decimal sign the label uses.
      await button(page, /^Stake.1250.50/).click();
      await text(page, "Done").waitFor();
      await take("done");
      await button(page, "OK").click();
      await tab(page, "Rewards").click();
      await text(page, "Staked balance").waitFor();
      await take("rewards");
      await tab(page, "Take back").click();
      await text(page, "In process").waitFor();
      await take("history");
    },
  },
  staking_elsewhere: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("StakingPage");
      await text(page, "This needs your KZQ account").waitFor();
      await take("prompt");
      await button(page, "Continue").click();
      // The switch is offered and declined, so the player stays on the other account and the page
      // has to show its Switch to KZQ state.
      await button(page, "Not now").click();
      await text(page, "Switch to KZQ").waitFor();
      await take("other_account");
      await tab(page, "Rewards").click();
      await text(page, "Stake now").waitFor();
      await take("empty");
      // The balance is refused before the questions page opens, so this take shows the page
      // without it.
      world.faults.add({ kind: "refuse", command: "get_stake_balance" });
      await openPage("StakeFaqPage");
      await take("faq");
    },
  },
  token_rate: {
    async play({ page, world, openPage, take }) {
      const on = { enabled: true };
      world.settings.site.change({
        order: { top: ["multi_wallet", "banners", "invest_book", "popular_matches"] },
        features: { multiwallet: on, invest_book: on },
      });
      await restart(page);
      await tab(page, "Home").click();
      // At this rate 1000 KZQ would be 44.5 USDT.
      await text(page, "1 KZQ = 0.0445 USDT").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page, "demo-wallets");
      await tab(page, "KZQ").waitFor();
      await take("player");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("narrow");
      await page.setViewportSize({ width: 390, height: 844 });
      await tab(page, "KZQ").click();
      // The click returns before the account has changed. Waiting for the tab to be selected keeps
      // the old account out of the take.
      await page.getByRole("tab", { name: "KZQ", selected: true }).waitFor();
      await take("token_account");
    },
  },
  lending: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ features: { dora_vik_widget: { enabled: true } } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Lend with Doravik").waitFor();
      // A turn of the wheel goes to whatever lies under the pointer, so the mouse has to be over
      // the page's content first. The wheel then scrolls down by 900 pixels.
      await page.mouse.move(200, 600);
      await page.mouse.wheel(0, 900);
      await take("markets");
    },
  },
};
