/*
 * Shows the older loyalty programme with its points, shop and orders, and the shop as a page of
 * its own. Scenes of the older programme first switch to it by a setting and a restart, and only
 * then log in. Faults are aimed either at the list of levels, which leaves the rest of the page
 * usable, or at the player's points, which fails the page. The shop scene places orders that
 * succeed, are refused or end without a known result.
 */
import type { Page } from "playwright-core";
import type { World } from "../../sandbox/World";
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { passToast } from "../support/passToast";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

/**
 * The path of the list of levels alone; the player's own points come by a command.
 */
const levels = "/api/public/v1/eng/partners/1/loyalty-points";

/** Products of the loyalty shop, in its order. */
const things = ["20 free spins", "Scarf in the Rivolo colours", "Two tickets", "Tin comet"];

/** Switches to version 1 of the loyalty programme. */
async function runOlderProgramme(page: Page, world: World) {
  // Other settings have to be changed before this function is called, so that its one restart
  // covers them too. The login comes after it.
  world.settings.partner.change({ is_loyalty_v2: false });
  await restart(page);
}

export const loyaltyScenes: Readonly<Record<string, Scene>> = {
  loyalty_status: {
    async play({ page, world, openPage, take }) {
      await runOlderProgramme(page, world);
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await text(page, "10 points to Gold").waitFor();
      await take("status");
      await button(page, "Shop").click();
      await text(page, "20 free spins").waitFor();
      await take("shop");
      // The shop opens on top of the status page, so the scene goes back to reach the tabs.
      await button(page, "Back").click();
      await tab(page, "Orders").click();
      await text(page, "On its way").waitFor();
      await take("orders");
      await button(page, /^More filters/).click();
      await button(page, "Show orders").waitFor();
      await page.getByRole("radio", { name: "Cancelled" }).click();
      await take("filter");
      await button(page, "Show orders").click();
      // The filter has worked once an order with another status is gone from the list.
      await text(page, "In process").waitFor({ state: "detached" });
      await take("filtered");
      await changeLanguage(page, "ar_AE");
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await text(page, "نقاطك").waitFor();
      await take("arabic");
    },
  },
  loyalty_status_bare: {
    async play({ page, world, openPage, take }) {
      await runOlderProgramme(page, world);
      // Only the levels fail here, so the page opens with a note and its orders can still be
      // shown.
      world.faults.add({ kind: "refuse", path: levels, code: 500 });
      await openPage("LoginPage");
      await logIn(page, "demo-dollar");
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await text(page, "The levels didn't load.").waitFor();
      await take("no_levels");
      await tab(page, "Orders").click();
      await text(page, "No orders").waitFor();
      await take("no_orders");
    },
  },
  loyalty_status_failed: {
    async play({ page, world, openPage, take }) {
      await runOlderProgramme(page, world);
      // Without the player's points there is nothing to show, so the message takes the place of
      // the page's content, unlike the missing levels above.
      world.faults.add({ kind: "refuse", command: "get_loyalty_info" });
      await openPage("LoginPage");
      await logIn(page);
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await text(page, "Your points didn't load").waitFor();
      await take("failed");
    },
  },
  loyalty_status_old: {
    async play({ page, world, openPage, take }) {
      // The older version has to be switched on and the newer off. The flags are set before the
      // restart in `runOlderProgramme`, which makes them count together with its own setting.
      const version = { old: { enabled: true }, new: { enabled: false } };
      world.settings.site.change({ features: { bonuses: { loyalty_program: { version } } } });
      await runOlderProgramme(page, world);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await text(page, "Diamond").waitFor();
      await take("status");
    },
  },
  loyalty_shop: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await openPage("LoyaltyMarketplacePage", { place: "menu" });
      await text(page, "20 free spins").waitFor();
      await take("list");
      // Presses the order button of a product and waits for the question. The buttons share one
      // name, so the place in `things` decides: "Tin comet" has index 3 and gets the fourth
      // visible button. The titles there must keep the order of the shop. An unknown title gives
      // −1, which `nth` takes as the last button.
      const order = async (title: string) => {
        const row = page.getByRole("button", { name: "Order" }).filter({ visible: true });
        await row.nth(things.indexOf(title)).click();
        await text(page, `Order ${title}?`).waitFor();
      };
      // Looks inside the dialog only, because the buttons in the list behind it are also named
      // "Order".
      const confirm = () =>
        page.getByRole("alertdialog").getByRole("button", { name: "Order" }).click();
      await order("20 free spins");
      await take("question");
      await confirm();
      await text(page, "Ordered").waitFor();
      await take("ordered");
      // The notice of the first order is dealt with before the next one is placed.
      await passToast(page);
      // The sandbox turns this order down by itself; no fault is added for it.
      await order("Tin comet");
      await confirm();
      await text(page, "That didn't work").waitFor();
      await take("refused");
      await button(page, "OK").click();
      // This code makes the app say that the outcome is unknown, unlike the plain refusal above.
      // It is added after the other two orders, which need the sandbox's own answers.
      world.faults.add({
        kind: "refuse",
        code: 99,
        command: "create_shop_order",
        frames: 1,
      });
      await order("20 free spins");
      await confirm();
      await text(page, "We don't know whether your order was placed").waitFor();
      await take("unknown");
      await button(page, "My orders").click();
      await text(page, "500 points").waitFor();
      await take("orders");
    },
  },
};
