/*
 * Plays the ways in which players shut themselves out: a short break, a betting block, a
 * self-exclusion with or without a code, a closed account and an exclusion for good. Two helpers
 * do the shared work: one logs in and opens a page, the other takes a state in a narrow window.
 * Settings of the partner are changed in the world before the page that depends on them opens. The
 * scenes then answer the page's questions in order, and some go on to show what remains usable
 * afterwards.
 */
import type { PageName } from "../../src/core/navigation/pages";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene, Stage } from "./Scene";

/**
 * Extract keeps just the names that PageName really has. If one of these pages were renamed, it
 * would drop out of the type and the calls that pass it would no longer compile.
 */
type PlainPage = Extract<PageName, "BettingBlockPage" | "SelfExclusionPage" | "TimeOutPage">;

async function openAsPlayer({ page, openPage }: Stage, name: PlainPage) {
  await openPage("LoginPage");
  await logIn(page);
  // The "Deposit" button shows that the login is through; opening the page earlier could still
  // find a guest.
  await button(page, "Deposit").waitFor();
  await openPage(name);
}

/**
 * Leaves the window at 390 by 844 whatever it was before, so a scene that works in another size
 * must set it again after this call.
 */
async function takeNarrow({ page, take }: Stage, state: string) {
  await page.setViewportSize({ width: 320, height: 568 });
  await take(state);
  await page.setViewportSize({ width: 390, height: 844 });
}

export const exclusionScenes: Readonly<Record<string, Scene>> = {
  time_out: {
    async play(stage) {
      const { page, take } = stage;
      await openAsPlayer(stage, "TimeOutPage");
      await text(page, "1 week").click();
      await take("chosen");
      await button(page, "Take this break").click();
      await take("asked");
    },
  },

  betting_block: {
    async play(stage) {
      const { page, take, world } = stage;
      // Has to happen before the page opens, since the scene goes on to fill in the password field
      // that this setting asks for.
      world.settings.partner.change({ require_password_for_self_exclusion: true });
      await openAsPlayer(stage, "BettingBlockPage");
      await text(page, "1 week").click();
      await page.getByLabel("Your password").fill("demo");
      await take("chosen");
      await takeNarrow(stage, "narrow");
      await button(page, "Block betting").click();
      await text(page, "Block betting now?").waitFor();
      await take("asked");
      // Takes the dialog's first button as the one that confirms; a change in the order of its
      // buttons would break the wait below.
      await page.getByRole("alertdialog").getByRole("button").first().click();
      await text(page, "Betting is blocked").waitFor();
      await take("blocked");
    },
  },

  self_exclusion: {
    async play(stage) {
      const { page, openPage, take, world } = stage;
      world.settings.partner.change({ require_password_for_self_exclusion: true });
      await openAsPlayer(stage, "SelfExclusionPage");
      // 366 days brings up the state for a wrong number. Choosing "6 months" afterwards replaces
      // it, so the scene can go on from there.
      await page.getByLabel("Another number of days").fill("366");
      await take("wrong_days");
      await text(page, "6 months").click();
      // The wrong password isn't noticed at once: the page still asks its question, and the
      // refusal comes after the answer.
      await page.getByLabel("Your password").fill("wrong");
      await take("chosen");
      await takeNarrow(stage, "narrow");
      await button(page, "Exclude me").click();
      await text(page, "6 months:").waitFor();
      await take("asked");
      // The button that opened the dialog has the same name, so the search is limited to the
      // dialog.
      await page.getByRole("alertdialog").getByRole("button", { name: "Exclude me" }).click();
      await button(page, "Close").waitFor();
      await take("refused");
      await button(page, "Close").click();

      await page.getByLabel("Your password").fill("demo");
      const command = "set_client_self_exclusion";
      // Loses a single frame of this command, so the first try stays without its answer while the
      // repeated one below gets through.
      world.faults.add({ kind: "drop", way: "in", command, frames: 1 });
      await button(page, "Exclude me").click();
      await page.getByRole("alertdialog").getByRole("button", { name: "Exclude me" }).click();
      // Runs the page's timers through 31 seconds without waiting that long, so that the page
      // gives up on the lost answer.
      await page.clock.runFor(31_000);
      await text(page, "You aren’t excluded").waitFor();
      await take("not_excluded");
      await button(page, "OK").click();
      // The password isn't typed again here: the form still holds it after the failed try.
      await button(page, "Exclude me").click();
      await page.getByRole("alertdialog").getByRole("button", { name: "Exclude me" }).click();
      await text(page, "Your break has begun").waitFor();
      await take("begun");
      // A fresh login shows how the lock looks from outside, after the exclusion has begun.
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "You locked your account").waitFor();
      await take("login");
    },
  },

  locked_pages: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await openAsPlayer(stage, "TimeOutPage");
      await text(page, "1 week").click();
      await button(page, "Take this break").click();
      await button(page, "Begin my break").click();
      await text(page, "Your break has begun").waitFor();
      // Moves the page's own clock, not the world's: its timers fire for ten seconds before the
      // other pages are visited.
      await page.clock.runFor(10_000);
      await openPage("LimitsPage");
      await take("limits");
      await openPage("MyBetsPage");
      await take("my_bets");
      await openPage("PredefinedMultiplesPage");
      await take("multiples");
      const game = world.sport.find(1, "coming");
      // Fixed prices make the button's name predictable: the draw at 3.4 is shown as "Draw 3.40",
      // which the click below looks for.
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Draw 3.40").click();
      await openPage("ExpandedCouponPage");
      await take("betslip");
      await openPage("PromotionsPage");
      await button(page, "Take part").click();
      await take("promotions");
      await button(page, "OK").click();
      await openPage("InvestBookBetslipPage");
      await take("invest");
      // Starts the page afresh, so the menu is taken as it looks when the break was already
      // running at the start.
      await page.reload();
      await button(page, "Menu").click();
      await take("menu");
    },
  },

  self_exclusion_code: {
    async play(stage) {
      const { page, take, world } = stage;
      // With this setting the page asks for a code once "Exclude me" is pressed, so it must be
      // made before the page is opened.
      world.settings.partner.change({ sms_restrictions: [4] });
      await openAsPlayer(stage, "SelfExclusionPage");
      await text(page, "1 year").click();
      await button(page, "Exclude me").click();
      await text(page, "We've sent a code").waitFor();
      await take("code");
    },
  },

  account_closure: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await openPage("AccountClosurePage");
      await page
        .getByLabel("Why are you leaving?")
        .fill("I want to spend my evenings another way.");
      await take("reason");
      await button(page, "Close my account").click();
      await text(page, "Your account is closed").waitFor();
      await take("closed");
    },
  },

  exclusion_for_good: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await openPage("PermanentExclusionInfoPage");
      await take("information");
      await takeNarrow(stage, "information_narrow");
      await button(page, "Go on").click();
      await take("first_question");
      await button(page, "Yes, go on").click();
      await text(page, "Would a break be enough?").waitFor();
      await take("break");
      await button(page, "No, for good").click();
      await text(page, "I lose too much money").click();
      await take("reason");
      await takeNarrow(stage, "reason_narrow");
      await button(page, "Exclude me").click();
      await text(page, "Exclude yourself for good?").waitFor();
      await take("asked");
    },
  },
};
