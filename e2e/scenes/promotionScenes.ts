/*
 * Shows the promotions as a list, as a main tab, as a page of their own and when they fail to
 * load. Taking part is done both from the list and from the page, and each time the button for
 * leaving is awaited as proof that it worked. The failure scene also checks that the page
 * recovers.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const promotionScenes: Readonly<Record<string, Scene>> = {
  promotions: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PromotionsPage");
      await button(page, "Take part").first().click();
      await button(page, "Leave").waitFor();
      await take("list");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("list_narrow");
      // Widened again before the tabs are used, so the next pictures aren't narrow.
      await page.setViewportSize({ width: 375, height: 812 });
      await tab(page, "Casino").click();
      await text(page, "For players who are invited").waitFor();
      await take("without_picture");
      await tab(page, "Tournaments").click();
      await text(page, "No promotions here").waitFor();
      await take("nothing");
    },
  },
  promotionsTab: {
    async play({ page, world, take }) {
      world.settings.site.change({ options: { main_tabs: ["top", "promotions"] } });
      await restart(page);
      await tab(page, "Promotions").click();
      await text(page, "Three games, one free bet").waitFor();
      // The language changes while the tab is already open and filled. The Arabic title has to
      // appear without the tab being opened again.
      await changeLanguage(page, "ar_AE");
      await text(page, "ثلاث مباريات ورهان مجاني").waitFor();
      await take("arabic");
    },
  },
  promotion: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PromotionDetailsPage", { promotionId: 501 });
      // The promotion's own text is shown in a frame, so the page's text search wouldn't find it.
      await page.frameLocator("iframe").getByText("Stake, at least").waitFor();
      await take("offered");
      await button(page, "Take part").click();
      await button(page, "Leave this promotion").waitFor();
      await take("joined");
      // No promotion is expected under this id, as when someone follows an old link. The page has
      // to say that it is over.
      await openPage("PromotionDetailsPage", { promotionId: 1 });
      await text(page, "This promotion is over").waitFor();
      await take("gone");
    },
  },
  promotionsFailed: {
    async play({ page, world, openPage, take }) {
      // The fault goes by path and not by command, so one entry makes both the list and the single
      // promotion fail.
      world.faults.add({ kind: "refuse", path: "/api/public/", code: 500 });
      await openPage("PromotionsPage");
      await text(page, "The promotions didn't load").waitFor();
      await take("list");
      await openPage("PromotionDetailsPage", { promotionId: 501 });
      await text(page, "This page didn't load").waitFor();
      await take("page");
      world.faults.clear();
      // The list that failed earlier can still have its own Try again button. The last one belongs
      // to the page opened on top. No picture follows: the wait below just proves that the
      // promotion loads after all.
      await button(page, "Try again").last().click();
      await button(page, "Take part").waitFor();
    },
  },
};
