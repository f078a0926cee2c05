/*
 * Follows bets from an empty list through placing, settling, changing, repeating, cashing out and
 * giving away. Bets come from the betslip, from `betOnDraw`, from `giveBets` or from a player with
 * a history. The sandbox world steers the rest: scenes set prices, suspend or end games and move
 * the clock to bring the app into each state. Optional features are switched on in the settings
 * and followed by a restart before the login.
 */
import { betOnDraw } from "../support/betOnDraw";
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { giveBets } from "../support/giveBets";
import { logIn } from "../support/logIn";
import { passToast } from "../support/passToast";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const myBetsScenes: Readonly<Record<string, Scene>> = {
  my_bets: {
    async play({ page, openPage, take }) {
      await openPage("MyBetsPage");
      await text(page, "No bets here").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      // The list isn't opened again after the login. The app returns to it and now shows the text
      // for a player without bets.
      await text(page, "Bets that you place appear here.").waitFor();
      await take("empty");
    },
  },
  my_bets_won: {
    async play({ page, world, openPage, take }) {
      const dud_win_notifications = { visible: true, defaultValue: true };
      world.settings.site.change({ features: { dud_win_notifications } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      const game = world.sport.find(1, "live");
      // Fixes the prices, so that the buttons can be found by 2.00, 3.40 and 4.00 below.
      game.setPrices("P1XP2", 2, 3.4, 4);
      await openPage("GamePage", { gameId: game.item.id });
      // Bets on all three outcomes, so that one of them wins.
      for (const price of [/2\.00$/, /3\.40$/, /4\.00$/]) await button(page, price).click();
      await openPage("ExpandedCouponPage");
      // Waits for the first stake field, because `all` in the next step doesn't wait and would
      // return an empty list if none were there yet.
      await page
        .getByLabel(/^Stake: /)
        .first()
        .waitFor();
      // A stake of 5 on each of the three bets, 15 in total.
      for (const stake of await page.getByLabel(/^Stake: /).all()) await stake.fill("5");
      await button(page, /^Place bet/).click();
      // Bets on live games are accepted after a few seconds, for which the clock must run.
      world.start();
      // The click waits until the dialog is there, which gives the running clock time to accept
      // the bets.
      await page.getByRole("alertdialog").getByRole("button", { name: "Close" }).click();
      // From here on time moves only when the scene advances it, so the open bets stay as they are
      // for the picture.
      world.stop();
      await openPage("MyBetsPage");
      await text(page, "Open").waitFor();
      await take("open");
      // Drops the messages about achievements: the notice of an unlocked achievement would cover the
      // bets.
      world.faults.add({ kind: "drop", path: "/api" });
      // Moves on by a minute at a time and stops as soon as the game is over, however long it has
      // left to run.
      while (!game.isOver) world.advance(60_000);
      await take("settled");
    },
  },
  my_bets_many: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("MyBetsPage");
      await text(page, "ID 60499").waitFor();
      await take("list");
    },
  },
  my_bets_cards: {
    async play({ page, world, openPage, take }) {
      // Changing and repeating bets are options of the site, and the cards are to be shown with
      // both switched on.
      const edit_dud = { enabled: true };
      const betting_options = { betting_modes: { edit_dud }, repeat_dud: { enabled: true } };
      world.settings.site.change({ betting_options });
      await restart(page);
      // Puts the bets into the world before the player logs in. The returned ids are used to find
      // two of them later.
      const { several, many } = giveBets(world);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("MyBetsPage");
      await text(page, `ID ${several}`).waitFor();
      await take("top");
      // This card lies further down the list, so it is scrolled into view for the second picture.
      await text(page, "Status not known").scrollIntoViewIfNeeded();
      await take("end");
      await openPage("DudDetailsPage", { dudId: String(several) });
      await text(page, "5 selections").waitFor();
      await take("details");
      // The small window and the Arabic set in the next step stay in force for all later pictures
      // of this scene.
      await page.setViewportSize({ width: 320, height: 568 });
      await changeLanguage(page, "ar_AE");
      await take("details_small");
      await openPage("DudDetailsPage", { dudId: String(many) });
      await take("many");
      await openPage("MyBetsPage");
      await take("small");
    },
  },
  my_bets_repeat: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      const edit_dud = { enabled: true };
      const betting_options = { betting_modes: { edit_dud }, repeat_dud: { enabled: true } };
      world.settings.site.change({ betting_options });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      // Gets the whole stage, since it places a real bet. The scene goes on from that bet's card.
      await betOnDraw(stage);
      await button(page, "Bet the same again").click();
      await take("question");
      await button(page, "Open in betslip").click();
      // The price of the draw shows that the selection is back in the betslip.
      await text(page, "3.40").waitFor();
      await take("slip");
      await tab(page, "My bets").click();
      await button(page, "Change this bet").click();
      // Confirms the question that "Change this bet" has opened.
      await button(page, "Change bet").click();
      // The way out of the change appears only once the betslip holds the bet to be changed, so it
      // marks that state.
      await button(page, "Don’t change it").waitFor();
      await take("change");
      // Removes the only selection by keyboard: `press` puts the focus on the button first.
      await button(page, /^Remove Draw/).press("Enter");
      await take("change_emptied");
    },
  },
  my_bets_filter: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("MyBetsPage");
      await text(page, "ID 60499").waitFor();
      await button(page, "More filters").click();
      await page.getByRole("radio", { name: "7 days" }).click();
      // The letter before the digits is typed on purpose, so the picture shows what the field
      // makes of it.
      await page.getByLabel("Bet number", { exact: true }).fill("x60498");
      await take("sheet");
    },
  },
  my_bets_cash_out: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await openPage("LoginPage");
      await logIn(page);
      // The game is kept, because its prices and its end decide what can be cashed out below.
      const game = await betOnDraw(stage);
      await button(page, "Cash out 9.50 €").click();
      await text(page, "All of it").waitFor();
      await take("whole");
      await page.getByRole("radio", { name: "A part" }).click();
      // More than the 9.50 on offer, so the form has to object. The 5.5 below fits.
      await page.getByLabel("Amount to cash out").fill("12");
      await take("too_much");
      await page.getByLabel("Amount to cash out").fill("5.5");
      await take("part");
      // Suspends the market of this bet while the sheet is open. The clock is moved on so that the
      // offer disappears.
      game.suspend("P1XP2");
      world.advance(1000);
      await text(page, "No offer now").waitFor();
      await take("no_offer");
      // Setting the same prices opens the market again and brings the offer back. The 5.5 typed
      // before is still there, as the name of the button shows.
      game.setPrices("P1XP2", 2, 3.4, 4);
      world.advance(1000);
      await button(page, "Cash out 5.5 €").click();
      await text(page, "To your balance").waitFor();
      await take("sold");
      await button(page, "OK").click();
      // Only a part was sold, so the rest of the bet can still be cashed out and the sheet opens
      // once more.
      await button(page, /^Cash out/).click();
      // Ends the game with the sheet open, so that the player sees the offer become impossible.
      game.end();
      await text(page, "can’t be cashed out any more").waitFor();
      await take("gone");
    },
  },
  my_bets_cash_out_rule: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await openPage("LoginPage");
      await logIn(page);
      const game = await betOnDraw(stage);
      await button(page, "Cash out 9.50 €").click();
      await button(page, /^Cash out automatically/).click();
      // Well above the present offer of 9.50, so the rule waits and isn't carried out at once.
      await page.getByLabel("When the offer reaches").fill("20");
      await page.getByRole("checkbox").click();
      // More than the 20 at which the rule applies, so such a part couldn't be paid out. The 15
      // entered after the picture stays below it.
      await page.getByLabel("Part to cash out").fill("25");
      await take("form");
      await page.getByLabel("Part to cash out").fill("15");
      await button(page, "Set the rule").click();
      await take("set");
      await button(page, "OK").click();
      await take("card");
      await button(page, "Cash out automatically").click();
      // The amount is the part of 15 set above, which shows that the rule was stored.
      await text(page, "15.00 €").waitFor();
      await take("view");
      await button(page, "Cancel the rule").click();
      await take("question");
      // Keeps the rule, so that it is still in place when the game ends.
      await button(page, "Keep the rule").click();
      game.end();
      await text(page, "can’t be cashed out any more").waitFor();
      await take("gone");
    },
  },
  my_bets_share: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      // Sharing copies a link, and the browser may refuse that without this permission. It has to
      // be granted before the button is pressed.
      await page.context().grantPermissions(["clipboard-write"]);
      // Switches on the explanation of a bet, which the button "Why?" at the end of the scene
      // needs.
      world.settings.site.change({ features: { dud_explain: { enabled: true } } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      const game = await betOnDraw(stage);
      await button(page, "Share this bet").click();
      await text(page, "Copied").waitFor();
      await take("link");
      await passToast(page);
      await button(page, "Give this bet away").click();
      const email = page.getByLabel("Email address of the other player");
      // The address of the player who is logged in, to show how the form answers a gift to
      // oneself. Another player's address follows.
      await email.fill("demo@example.com");
      await take("gift_to_oneself");
      await email.fill("demo-dollar@example.com");
      await button(page, "Give it away").click();
      await text(page, "Your gift is on its way").waitFor();
      await take("gift_sent");
      await button(page, "OK").click();
      await take("gift_given");
      // As if the game had ended meanwhile: all bets are lost.
      const { bets } = world.players.get("demo")!;
      // Puts a changed copy in place of each bet. Setting a key that is already in a map adds no
      // entry, so the loop ends after the bets that were there.
      for (const [id, bet] of bets) bets.set(id, { ...bet, outcome: 1, payout: 0 });
      // A score of 0:2 fits the lost bet on a draw, so the explanation has a result to go by.
      world.sport.finalScores.set(game.item.id, "0:2");
      // Opens the list anew, since the bets were changed in the world and not through the app.
      await openPage("MyBetsPage");
      await button(page, "Why?").click();
      await text(page, "Sources").waitFor();
      await take("explanation");
    },
  },
};
