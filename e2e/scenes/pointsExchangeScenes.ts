/*
 * Goes through exchanging loyalty points for money, from a good offer to an unclear outcome, and
 * then through the cases in which no exchange is possible. The second scene works by changing the
 * player's points and the answer to get_loyalty_info before each opening of the page. It goes back
 * in between, so each case starts with a newly opened page.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const pointsExchangeScenes: Readonly<Record<string, Scene>> = {
  points_exchange: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      await openPage("LoyaltyProgramPage", { place: "menu" });
      await button(page, "Exchange").click();
      const field = page.getByRole("textbox", { name: "Points to exchange" });
      await field.fill("500");
      await button(page, "Exchange 500 points").waitFor();
      await take("offer");
      // The player has 1 500.50 points, so 500 can be offered and 2000 is too much.
      await field.fill("2000");
      await text(page, "You have 1 500.50 points").waitFor();
      await take("too_much");
      await field.fill("50");
      await field.blur();
      await take("too_little");
      await field.fill("500");
      await button(page, "Exchange 500 points").click();
      await text(page, "Points exchanged").waitFor();
      await take("exchanged");
      await button(page, "OK").click();
      // The refusal with code 99 has to be shown as an unknown outcome, not as a failure: the
      // player mustn't be told that the points are still there when that isn't certain. The fault
      // is limited to one frame.
      world.faults.add({ kind: "refuse", code: 99, command: "bonus_exchange_points", frames: 1 });
      await field.fill("500");
      await button(page, "Exchange 500 points").click();
      await text(page, "We don't know whether your points were exchanged").waitFor();
      await take("unknown");
      await button(page, "Later").click();
      await changeLanguage(page, "ar_AE");
      await openPage("LoyaltyExchangePointsPage");
      // The field's name is now in Arabic, so it is found by its role alone.
      await page.getByRole("textbox").fill("250.5");
      await take("arabic");
    },
  },
  points_exchange_none: {
    async play({ page, world, openPage, take }) {
      const player = world.players.get("demo-loyal")!;
      const rates = [{ CurrencyId: "EUR", ConversionRate: 100 }];
      const limits = { LoyaltyMinExchangePoints: 100, LoyaltyMaxExchangePoints: 5000 };
      // Replaces the whole answer, so a key that isn't passed is missing from it. The cases below
      // rely on this to leave out the limits.
      const tell = (details: object) =>
        world.command("get_loyalty_info", () => ({ details: { ...details } }));
      // The points change before the page opens, so that it starts with the new number.
      const open = async (points: number) => {
        player.change({ loyalty_point: points });
        await openPage("LoyaltyExchangePointsPage");
      };
      await openPage("LoginPage");
      await logIn(page, "demo-loyal");
      world.faults.add({ kind: "refuse", command: "get_loyalty_info" });
      await open(1500);
      await text(page, "Your points didn't load").waitFor();
      await take("failed");
      // The refusal has to go first, or the answers given through tell wouldn't reach the page.
      world.faults.clear();
      await button(page, "Back").click();
      tell({ ...limits, LoyaltyRates: rates });
      // 40.5 points are below the minimum of 100, so there are too few even to start.
      await open(40.5);
      await text(page, "Not enough points yet").waitFor();
      await take("too_few");
      await button(page, "Back").click();
      // The rates are there but both limits are missing, and this has to read as closed, however
      // many points the player has.
      tell({ LoyaltyRates: rates });
      await open(1500.5);
      await text(page, "Points can't be exchanged right now").waitFor();
      await take("closed");
      await button(page, "Back").click();
      // 1500 lies between 100 and 5000, so the limits allow an exchange. Only the rate is missing:
      // points can be typed in, but what they are worth can't be told.
      tell({ ...limits, LoyaltyRates: [] });
      await open(1500);
      await text(page, /There is no rate/).waitFor();
      await page.getByRole("textbox", { name: "Points to exchange" }).fill("500");
      await take("without_rate");
    },
  },
};
