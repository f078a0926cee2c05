/*
 * Drives the pictures page as a guest and as a player: exchanging points, a loading list, a failed
 * one, an empty one, and a payout. Every scene starts its own login where it needs one, and waits
 * for a text or button before most pictures so that they show a known state. The trouble scene
 * steers the answers through the faults and commands of the shared world, so its order of adding
 * and clearing matters.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { passToast } from "../support/passToast";
import type { Scene } from "./Scene";

const place = { place: "pictures" };

export const nftScenes: Readonly<Record<string, Scene>> = {
  nft: {
    async play({ page, openPage, take }) {
      await openPage("NftRewardsPage", place);
      await button(page, "Log in").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await text(page, "Nine Kettles").waitFor();
      // The pictures fade in.
      await page.waitForTimeout(1000);
      await take("collections");
      // The wheel turns what is under the pointer, so the pointer is first put over the list.
      await page.mouse.move(200, 600);
      await page.mouse.wheel(0, 900);
      await page.waitForTimeout(500);
      await take("end");
      await tab(page, "From everywhere").click();
      await text(page, "Tin Comets").waitFor();
      await button(page, "Exchange").click();
      await text(page, "Exchange your points?").waitFor();
      await take("question");
      // The page has an Exchange button of its own, the one that opened this question. Looking
      // inside the alert dialog makes sure that the confirming one is clicked.
      await page.getByRole("alertdialog").getByRole("button", { name: "Exchange" }).click();
      await text(page, "Your order has gone through").waitFor();
      await page.mouse.wheel(0, -900);
      await text(page, "35.0 points").waitFor();
      await take("exchanged");
      await passToast(page);
      // The wait for the popup has to start before the click. Clicking first and waiting
      // afterwards could miss the event, and the scene would then hang until its timeout.
      const [site] = await Promise.all([page.waitForEvent("popup"), button(page, "Claim").click()]);
      await text(site, "Tin Comets").waitFor();
      await site.close();
      await openPage("NftRewardsPage", { ...place, isMerovane: true });
      await text(page, "Copper Lane 19, the kitchen").waitFor();
      await page.waitForTimeout(1000);
      await take("houses");
    },
  },
  nft_trouble: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      const command = "vimbo_get_partner_collections";
      // The answer is held up for five seconds, so the page is still loading when its picture is
      // taken. The fault has to be in place before the page opens and asks.
      world.faults.add({ kind: "delay", way: "out", ms: 5000, command });
      await openPage("NftRewardsPage", place);
      await button(page, "Claim").waitFor();
      await take("loading");
      world.faults.clear();
      world.faults.add({ kind: "refuse", command });
      await tab(page, "From everywhere").click();
      await text(page, "The collections didn't load").waitFor();
      await take("error");
      // The refusal goes before the empty answer is set up; otherwise Try again would run into the
      // same error. With an empty Data list the request succeeds, and the page has to tell
      // "nothing there" from "didn't load".
      world.faults.clear();
      world.command(command, () => ({ details: { Data: [] } }));
      await button(page, "Try again").click();
      await text(page, "Nothing to exchange for right now").waitFor();
      await take("nothing");
    },
  },
  nft_payout: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("NftRewardsPage", place);
      await button(page, "Pay out").click();
      await text(page, "No card yet").waitFor();
      await take("no_card");
    },
  },
  nft_payout_form: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await openPage("NftRewardsPage", place);
      await button(page, "Pay out").click();
      await text(page, "Choose a card").click();
      await text(page, /9020/).waitFor();
      await take("cards");
      await text(page, /9020/).click();
      await button(page, "Save").click();
      // One field goes through two amounts: 201 for the picture of too many points, then 100 for
      // the payout. Because fill replaces the old text, the second amount is 100 and not 201100.
      await page.getByLabel("Points", { exact: true }).fill("201");
      await take("too_many");
      await page.getByLabel("Points", { exact: true }).fill("100");
      await take("filled_in");
      await button(page, "Pay out 100 points").click();
      await text(page, "380.0 points").waitFor();
      await take("done");
      await passToast(page);
      // The language changes last because the steps before it find things by their English words.
      // After this, the wait has to look for the Arabic name of the tab.
      await openPage("LanguagePage");
      await text(page, "العربية").click();
      await openPage("NftRewardsPage", place);
      await text(page, "من كل مكان").waitFor();
      await page.waitForTimeout(1000);
      await take("arabic");
    },
  },
};
