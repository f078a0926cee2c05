/*
 * Goes through the limits that players set for themselves: changing, raising and removing them,
 * each tab, a player without limits, and the help pages shown in iframes. All scenes start with
 * `openLimits`, which logs in and waits for the page. Most use its default player, who already has
 * limits; the scene without limits passes another. Changes pass through two buttons on the first
 * tab, one that asks and one that confirms.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene, Stage } from "./Scene";

/**
 * Ends on the first tab with its heading visible, so callers can use the fields at once. The whole
 * stage is passed in, and the player can be changed by name.
 */
async function openLimits({ page, openPage }: Stage, username = "demo-limits") {
  await openPage("LoginPage");
  await logIn(page, username);
  // The deposit button is the sign that the login is through. Opening the limits sooner could show
  // them to a guest.
  await button(page, "Deposit").waitFor();
  await openPage("LimitsPage");
  await text(page, "How much you pay in").waitFor();
}

export const limitsScenes: Readonly<Record<string, Scene>> = {
  limits: {
    async play(stage) {
      const { page, world, take } = stage;
      await openLimits(stage);
      await take("in_force");
      // The form objects to 200 as soon as it is typed; no button is pressed before the message.
      await page.getByLabel("Daily").fill("200");
      await text(page, "More than your limits").waitFor();
      await take("wrong");
      // An empty field means no limit, which the form doesn't allow here. The highest balance in
      // the next scene can be emptied.
      await page.getByLabel("Daily").fill("");
      await text(page, "This limit can't be taken away").waitFor();
      await take("emptied");
      await page.getByLabel("Daily").fill("20");
      // This button only opens the question; "Set limits" below gives the answer that sends the
      // change.
      await button(page, "Set these limits").click();
      await take("asked");
      await button(page, "Set limits").click();
      await text(page, "Your limits are set").waitFor();
      await take("set");
      await button(page, "OK").click();
      // Added only now, because the change to 20 above has to succeed first.
      world.faults.add({ kind: "refuse", command: "set_user_limits", code: 3105, frames: 1 });
      await page.getByLabel("Daily").fill("30");
      await button(page, "Set these limits").click();
      await button(page, "Set limits").click();
      await text(page, "This limit can't be set yet").waitFor();
      await take("too_early");
    },
  },

  limits_raised: {
    async play(stage) {
      const { page, take } = stage;
      await openLimits(stage);
      // A raised limit isn't in force at once: the message names a delay of a day.
      await page.getByLabel("Weekly").fill("200");
      await button(page, "Set these limits").click();
      await button(page, "Set limits").click();
      await text(page, "higher ones after a day").waitFor();
      await take("told");
      await button(page, "OK").click();
      // Zero is a limit of its own and not the same as an empty field. It stops all deposits, so
      // the app asks with a special warning.
      await page.getByLabel("Daily").fill("0");
      await button(page, "Set these limits").click();
      await text(page, "you can't pay in at all").waitFor();
      await take("zero");
      // Turns the question down, so that the limit of zero isn't set before the next tab is
      // opened.
      await button(page, "Not yet").click();
      await tab(page, "Balance").click();
      // Taking this limit away counts as raising it, so the same delay of a day is announced.
      await page.getByLabel("Highest balance").last().fill("");
      await button(page, "Set this limit").click();
      await text(page, "a higher one after a day").waitFor();
      await take("taken_away");
    },
  },

  limits_tabs: {
    async play(stage) {
      const { page, take } = stage;
      await openLimits(stage);
      // Opens a tab, waits for a text on it and names the picture after the tab: "Net deposits"
      // becomes "net_deposits". Only the first space is replaced, which is enough for names of two
      // words.
      const look = async (name: string, sign: string) => {
        await tab(page, name).click();
        await text(page, sign).waitFor();
        await take(name.toLowerCase().replace(" ", "_"));
      };
      await look("Bets", "How much you bet");
      await look("Casino", "How much you bet");
      await look("Withdrawals", "Highest balance");
      await look("Losses", "How much you lose");
      await look("Balance", "How much you hold");
      await look("Net deposits", "You can still deposit");
      await look("History", "What you changed");
    },
  },

  limits_none: {
    async play(stage) {
      const { page, world, take } = stage;
      await openLimits(stage, "demo");
      await take("set");
      await tab(page, "Net deposits").click();
      await text(page, "Your limit").waitFor();
      await take("net");
      await tab(page, "History").click();
      await text(page, "No changes").waitFor();
      await take("history");
      // Added after the other tabs have been shown, so that the refusal is met when the losses are
      // opened.
      world.faults.add({ kind: "refuse", command: "get_sport_loss_limit" });
      await tab(page, "Losses").click();
      await text(page, "Your limits could not be loaded").waitFor();
      await take("error");
    },
  },

  limits_outside: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await openLimits(stage);
      await tab(page, "Net deposits").click();
      await button(page, "Ask for another limit").click();
      // Text inside an iframe is out of reach for a search of the page itself, hence the frame
      // locator.
      await page.frameLocator("iframe").getByText("May we look at your income?").waitFor();
      await take("bank");
      await button(page, "Back").click();
      const codes = { entranceCode: "entrance-of-demo", modalToken: "review-of-demo" };
      await openPage("DepositLimitHelpCentrePage", codes);
      const talk = page.frameLocator("iframe");
      await talk.getByText("Can you afford this limit?").waitFor();
      await take("assistant");
      await talk.getByText("I'm not sure").click();
      // The answer is given inside the frame, but its result is awaited in the app's own page
      // around it.
      await text(page, "We need some more time").waitFor();
      await take("review");
    },
  },
};
