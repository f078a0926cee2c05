/*
 * Plays betting from the first tap on a price to the accepted bet, including changed prices, lost
 * answers, taxes, free bets, booking numbers and bet builders. The scenes drive two sides: `page`
 * is what the player does, while `world` holds the games, settings and faults the app meets.
 * Changes to a game reach an open page through `world.push()`, and settings are changed before the
 * app starts again or before the pages that need them open. Many scenes set the draw to 3.40
 * first, because buttons are found by their name and price.
 */
import { enableBetBuilder } from "../support/enableBetBuilder";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import { swipe } from "../support/swipe";
import type { Scene, Stage } from "./Scene";

/** Picks the draws of `count` games, each at 3.40. */
async function pickDraws(
  { page, world, openPage }: Pick<Stage, "page" | "world" | "openPage">,
  count: number,
) {
  // Games of one sport that haven't begun, so their bets don't need the waiting time of live
  // games. If there are fewer than `count`, `slice` returns what there is and the betslip gets
  // fewer selections.
  const coming = [...world.sport.games].filter(({ sport, isLive }) => sport.id === 1 && !isLive);
  const games = coming.slice(0, count);
  for (const game of games) {
    // Must precede the opening of the page, since the button is looked up as "Draw 3.40". The
    // middle price belongs to the draw.
    game.setPrices("P1XP2", 2, 3.4, 4);
    await openPage("GamePage", { gameId: game.item.id });
    // Until the next page has loaded, the previous one is visible. Its draw is picked already, hence
    // `pressed: false`.
    const draw = { name: "Draw 3.40", exact: true, pressed: false };
    await page.getByRole("button", draw).filter({ visible: true }).first().click();
  }
  return games;
}

export const betslipScenes: Readonly<Record<string, Scene>> = {
  betslip: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      // The balance appears once the login has gone through. Opening the next page earlier could
      // interrupt it.
      await text(page, "250.50 €").waitFor();
      const game = world.sport.find(1, "coming");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Draw 3.40").click();
      await openPage("ExpandedCouponPage");
      const stake = page.getByLabel("Stake: Draw");
      // Far above the balance of 250.50 €, to bring up the warning.
      await stake.fill("1000");
      await text(page, "Your balance is too low for this stake").waitFor();
      await take("too_much");
      game.setPrices("P1XP2", 2, 3.1, 4);
      // `setPrices` changes the game in the world; the push brings the new price to the open
      // betslip. The wait for 3.10 makes sure it has arrived before the next stake is typed.
      world.push();
      await text(page, "3.10").waitFor();
      await stake.fill("10");
      await take("price_changed");
      // The connection breaks while the bet is being placed, so the app gets no answer and can't
      // tell whether the bet exists. It has to be added before the click that sends the bet.
      world.faults.add({ kind: "break", moment: "during", command: "create_bets", frames: 1 });
      await button(page, "Accept new prices 10.00 €").click();
      await text(page, "We don’t know whether your bet was placed").waitFor();
      await take("unknown");
      await button(page, "Later").click();
      // The fate of the first bet is still open, so the same bet isn't sent at once: the app asks
      // whether to place it once more.
      await button(page, "Place bet 10.00 €").click();
      await text(page, "Place this bet once more?").waitFor();
      await take("once_more");
    },
  },
  betslip_sheet: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const [game] = await pickDraws({ page, world, openPage }, 3);
      await take("bar");
      await button(page, /^Betslip: 3/).click();
      // Destructuring an array may yield `undefined`, hence `?.` here and below. This is the first
      // of the three picked games, and its draw rises from 3.40 to 3.50.
      game?.setPrices("P1XP2", 2, 3.5, 4);
      world.push();
      await page.getByLabel("Stake: Multiple").fill("25");
      await text(page, "3.50").waitFor();
      await take("multiple");
      await swipe(text(page, `${game?.teams[0].name} - `), -120);
      await take("swiped");
      await button(page, "Multiple").click();
      await take("types");
      // Anchored at both ends, so that longer texts containing "System" don't match.
      await text(page, /^System$/).click();
      await button(page, "OK").click();
      // One suspended game out of three is enough to block the whole system bet.
      game?.suspend();
      world.push();
      await text(page, "No bets at the moment").waitFor();
      await take("system");
      await button(page, "Clear betslip").click();
      await take("clear");
    },
  },
  betslip_small: {
    async play({ page, world, take }) {
      const modes = { expanded_single: { enabled: true } };
      const main_tabs = ["top", "live", "coupon"];
      world.settings.site.change({ betting_options: { betting_modes: modes } });
      // The betslip has a tab of its own here, which the scene needs for its first click. The
      // restart lets the app start with these tabs and the betting mode.
      world.settings.site.change({ options: { main_tabs } });
      await restart(page);
      await tab(page, /^Betslip/).click();
      await text(page, "Log in and tap a price to bet").waitFor();
      await take("tab_guest");
      await tab(page, "Live").click();
      await button(page, /^X \d/).click();
      await take("first_tap");
    },
  },
  betslip_money: {
    async play({ page, world, openPage, take }) {
      // The part both tax ranges share. They adjoin at 1000: nothing is taken below, 12.5 percent
      // above.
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
      await pickDraws({ page, world, openPage }, 3);
      await openPage("ExpandedCouponPage");
      // Three draws at 3.40 multiply to 39.304, so 40 € would pay about 1572 € before taxes and
      // bonus. That passes 1000 and reaches the second range; a small stake such as 10 € would
      // stay at about 393 €. The label is matched in part, so "Stake:" fits whatever bet type
      // follows.
      await page.getByLabel("Stake:").fill("40");
      await text(page, "Payout after tax").waitFor();
      await take("taxes");
      await button(page, "Bonus for multiples").click();
      await text(page, "8 - 20").waitFor();
      await take("bonus_rules");
    },
  },
  betslip_stake: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ betting_options: { counter_offer: { enabled: true } } });
      world.settings.partner.change({ is_counter_offer_available: 1, odds_raised_percent: 10 });
      // Comes before the picks, so that the betslip is filled in an app that already knows the
      // counter offer settings.
      await restart(page);
      await pickDraws({ page, world, openPage }, 2);
      await openPage("ExpandedCouponPage");
      await page.getByLabel("Stake: Multiple").fill("5");
      await take("guest");
      await button(page, "Log in to bet").click();
      // The guest's betslip outlives the login: the stake field for the multiple is used again
      // right after it, without picking anew.
      await logIn(page, "demo-bonus");
      await text(page, "Use a free bet").waitFor();
      await page.getByLabel("Stake: Multiple").focus();
      await take("typing");
      await page.getByRole("switch", { name: "Use a free bet" }).click();
      await text(page, "Choose a free bet").waitFor();
      await page.getByRole("radio", { name: "10.00 €" }).click();
      await take("free_bets");
      await button(page, "Confirm").click();
      // The button shows that the choice of free bets has closed and the betslip is back.
      await button(page, "Place bet").waitFor();
      await take("free_bet");
      await page.getByRole("switch", { name: "Ask for a better price" }).click();
      await take("counter_offer");
    },
  },
  betslip_quick: {
    async play({ page, world, openPage, take }) {
      const modes = { quick_dud: { enabled: true } };
      world.settings.site.change({ betting_options: { betting_modes: modes } });
      // The betting mode was switched on after the app had started, so the page is loaded anew
      // before the login.
      await page.reload();
      await openPage("LoginPage");
      await logIn(page, "demo-bonus");
      const game = world.sport.find(1, "live");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Draw 3.40").click();
      await openPage("ExpandedCouponPage");
      await text(page, "Quick bet").waitFor();
      await take("switch");
      await page.getByRole("switch", { name: "Quick bet" }).click();
      await page.getByLabel("Stake: Quick bet").fill("5");
      await take("settings");
      await button(page, "Save").click();
      await button(page, "OK").click();
      await button(page, "Close").click();
      await text(page, "Each tap on a price bets").waitFor();
      await take("on");
      // With quick bets on, this tap places a bet with the saved stake of 5, while the same tap
      // above merely added the draw to the betslip.
      await button(page, "Draw 3.40").click();
      await page.getByRole("status").waitFor();
      await take("waiting");
      // A bet on a live game is accepted after a few seconds. The world's clock is moved by hand,
      // so "waiting" can be pictured without a race, and these 5 seconds then bring the answer.
      world.advance(5000);
      await text(page, "Bet accepted").waitFor();
      await take("accepted");
    },
  },
  bet_accepted: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      await pickDraws({ page, world, openPage }, 3);
      await openPage("ExpandedCouponPage");
      await page.getByLabel("Stake:").fill("25");
      await button(page, /^Place bet/).click();
      await text(page, "Bet accepted").waitFor();
      await take("alert");
      // Follows the accepted bet, so the picture shows what the betslip offers when the same bet
      // is to be repeated.
      await button(page, "Bet again").click();
      await take("again");
    },
  },
  super_bet: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-super");
      await text(page, "20 000.00 €").waitFor();
      const game = world.sport.find(1, "live");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Draw 3.40").click();
      await openPage("ExpandedCouponPage");
      // Covered by the 20 000.00 € of this account, so it isn't the balance that holds the bet up
      // but the question about a super bet.
      await page.getByLabel("Stake:").fill("3000");
      await button(page, /^Place bet/).click();
      // Bets on live games are accepted after a few seconds, for which the clock must run.
      world.start();
      await text(page, "Place a super bet?").waitFor();
      await take("question");
      await button(page, "Ask the bookmaker").click();
      await text(page, "The bookmaker is looking at your bet").waitFor();
      // From here time moves by the 5 seconds of the next line instead of running on, so the offer
      // doesn't age while its picture is taken.
      world.stop();
      world.advance(5000);
      await text(page, "The bookmaker’s offer").waitFor();
      await take("offer");
      await button(page, "Accept the offer").click();
      await text(page, "Super bet accepted").waitFor();
      await take("accepted");
    },
  },
  betslip_booking: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const games = await pickDraws({ page, world, openPage }, 2);
      await button(page, /^Betslip: 2/).click();
      await page.getByLabel("Stake: Multiple").fill("5");
      // Moves the timers of the page, not the clock of the world. Without it the booking number
      // for the current betslip might not be asked for.
      await page.clock.runFor(3000);
      // Until the button is enabled, the number is that of an earlier betslip.
      const copy = { name: "Copy the booking number", disabled: false };
      await page.getByRole("button", copy).waitFor();
      // Six digits starting with 5, such as 512345. The number is read now because it is typed in
      // again below, after the betslip has been left.
      const number = await text(page, /^5\d{5}$/).innerText();
      await take("number");
      await page.getByRole("tab", { name: "Booking" }).filter({ visible: true }).click();
      await text(page, "Enter a booking number").waitFor();
      await take("tab");
      // Ends one of the two booked games after the number was given out. Opening the number then
      // finds one selection gone and one left, which leads to "Some selections are gone".
      games[0]?.end();
      // Pages that are hidden stay in the document and may hold the same field, hence the filter
      // for visible ones.
      await page.getByLabel("Booking number").filter({ visible: true }).fill(number);
      await button(page, "Open the bets").click();
      await text(page, "Your betslip isn’t empty").waitFor();
      await take("question");
      await button(page, "Replace my selections").click();
      await text(page, "Some selections are gone").waitFor();
      await take("gone");
      await button(page, "OK").click();
      await text(page, "Clear betslip").waitFor();
      await take("opened");
    },
  },
  bet_builder: {
    async play({ page, world, openPage, take }) {
      // Has to come before the game page is opened, which shows the switch for the bet builder.
      await enableBetBuilder({ page, world });
      const game = world.sport.find(1, "coming");
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      const mode = page.getByRole("switch", { name: "Bet builder" });
      await mode.waitFor();
      await take("off");
      await mode.click();
      await button(page, "Draw 3.40").click();
      await button(page, /^Under/)
        .first()
        .click();
      await take("on");
      await openPage("ExpandedCouponPage");
      await page.getByLabel("Stake: Bet builder").fill("10");
      await take("slip");
      // Suspends just the market of the draw. The "Under" selection stays open, yet the
      // combination as a whole can't be bet on.
      game.suspend("P1XP2");
      world.push();
      await text(page, "No bets at the moment").waitFor();
      await take("suspended");
      // The market is opened again first, so that the last picture shows a missing price and not a
      // suspended bet.
      game.resume("P1XP2");
      world.push();
      await button(page, "Close").click();
      // The next click adds a selection, for which the price of the combination has to be asked
      // anew. That request is the one refused.
      world.faults.add({ kind: "refuse", command: "get_dud_builder_odds" });
      await button(page, /^No/).click();
      await openPage("ExpandedCouponPage");
      await text(page, /didn’t arrive/).waitFor();
      await take("no_price");
    },
  },
  bet_builder_provider: {
    async play({ page, world, openPage, take }) {
      world.settings.partner.change({ tax_type: 4, tax_percent: 5 });
      await enableBetBuilder({ page, world }, "/bet-builder");
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const game = world.sport.find(1, "coming");
      // Links the game to the builder's provider. It is set before the game page opens, as the
      // button for the provider is looked for there.
      world.sport.store.change(game.item, { sportcast_id: 77 });
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Bet builder").click();
      // The provider's page lives in an iframe, which locators on `page` don't reach into. The
      // stake and the "Place bet" button below belong to the app itself again.
      const provider = page.frameLocator("iframe");
      await provider.getByRole("button").first().waitFor();
      await take("page");
      await provider.getByRole("button").first().click();
      await page.getByLabel("Stake: Bet builder").fill("10");
      await take("stake");
      await button(page, "Place bet 10.00 €").click();
      await text(page, "Build another bet").waitFor();
      await take("accepted");
    },
  },
  multiples_of_the_day: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      await openPage("PredefinedMultiplesPage");
      await page.getByLabel("Stake: Long shots").fill("5");
      await take("first");
      // Changes the first price of the first market in each game, so that the offered multiple is
      // hit without knowing which games it contains. A game without markets yields an empty list
      // and is skipped.
      for (const { item } of world.sport.games) {
        const [market] = item.children.values();
        const [event] = market?.children.values() ?? [];
        if (event) world.sport.store.change(event, { price: 1.5 });
      }
      // One push after the loop brings all the new prices together, rather than a changed betslip
      // after each game.
      world.push();
      await button(page, "Accept new prices 5.00 €").waitFor();
      await take("new_prices");
      await button(page, "Accept new prices 5.00 €").click();
      await text(page, "Bet accepted").waitFor();
      await take("accepted");
    },
  },
};
