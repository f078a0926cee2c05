/*
 * Redeems a promo code and a scratch card with one login and pictures each step. The promo page is
 * shown empty, filled, refused and successful; the card page is shown filled and refused. Each
 * answer opens a message, which must be closed with "OK" before the page behind it can be used
 * again.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const bonusCodesScenes: Readonly<Record<string, Scene>> = {
  bonus_codes: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("PromoCodePage", { place: "bonuses" });
      await page.getByLabel("Promo code", { exact: true }).waitFor();
      await take("promo-empty");
      await page.getByLabel("Promo code", { exact: true }).fill("SUMMER");
      await take("promo");
      await button(page, "Redeem code").click();
      await text(page, "This code doesn't work").waitFor();
      await take("promo-refused");
      await button(page, "OK").click();
      // `fill` replaces the refused code instead of adding to it. "SUMMER" is turned down and
      // "DERBY10" is accepted, so the order gives both outcomes on one page.
      await page.getByLabel("Promo code", { exact: true }).fill("DERBY10");
      await button(page, "Redeem code").click();
      await text(page, "The code worked").waitFor();
      await take("promo-done");
      await button(page, "OK").click();
      await openPage("ScratchCardPage");
      await page.getByLabel("Number of the card").fill("4417209357");
      await take("card");
      await button(page, "Redeem card").click();
      await text(page, "This card doesn't work").waitFor();
      await take("card-refused");
    },
  },
};
