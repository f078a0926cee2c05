/*
 * Plays the menu of bonuses, their lists and details, the empty and failed states, and the offers
 * on the deposit page. Every scene logs in through `enter`, and `answer` replies to the questions
 * that open over a page. The account "demo-bonus" has bonuses to show, while "demo" has none.
 * Changes in `world` bring about what a player can't cause, such as a bonus that vanishes.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene, Stage } from "./Scene";

/**
 * Returns once the "Log in" button has left the page, so that the next page opens for a logged-in
 * player.
 */
async function enter({ page, openPage }: Stage, username = "demo-bonus") {
  await openPage("LoginPage");
  await logIn(page, username);
  await button(page, "Log in").waitFor({ state: "detached" });
}

/**
 * Looks inside the dialog alone, because the page behind has buttons with similar names. `exact`
 * keeps "Give up" from matching longer names that contain it.
 */
const answer = ({ page }: Stage, name: string) =>
  page.getByRole("alertdialog").getByRole("button", { name, exact: true }).click();

const switches = [
  "bonus_request",
  "sport_bonuses",
  "casino_bonuses",
  "freespins",
  "bonus_history",
  "promo_code",
  "scratch_cards",
  "loyalty_program",
  "casino_cashback",
  "nft_vimbo",
  "refer_a_friend",
];
/**
 * Turns each name into a switched-off feature, as in `{ freespins: { enabled: false } }`. A bonus
 * feature missing from `switches` would keep its setting, and the menu might not be empty.
 */
const nothing = Object.fromEntries(switches.map((name) => [name, { enabled: false }]));

export const bonusesScenes: Readonly<Record<string, Scene>> = {
  bonuses: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await enter(stage);
      await openPage("BonusesPage");
      await text(page, "Casino bonuses").waitFor();
      await take("menu");
      await text(page, "Casino bonuses").click();
      await text(page, "Harbour Nights").waitFor();
      await take("casino");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("casino-narrow");
      // Back to the usual size, as the pictures that follow are not meant to be narrow.
      await page.setViewportSize({ width: 390, height: 844 });
      await button(page, "Back").click();
      await text(page, "Sports bonuses").click();
      await text(page, "Free bet for combinations").waitFor();
      await take("sport");
      // The amount offered for the bonus begins with 4; the pattern leaves its other digits and
      // the currency open.
      await button(page, /^Turn into 4/).click();
      await text(page, "Give up the free bet for money?").waitFor();
      await take("sell");
      await answer(stage, "Keep the bonus");
      await changeLanguage(page, "ar_AE");
      await openPage("CasinoBonusesPage");
      await text(page, "Harbour Nights").waitFor();
      await take("arabic");
      await button(page, "Welcome bonus").click();
      await text(page, "505").waitFor();
      await take("arabic-details");
    },
  },
  bonus_details: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await enter(stage);
      // Opens the details of one bonus directly. The ids below belong to "demo-bonus" and each
      // stands for another state: 505 is being played, 507 is an offer, 506 waits and 501 is a
      // free bet.
      const open = (id: number) =>
        openPage("BonusDetailsPage", {
          id,
          partnerBonusId: 0,
          place: "casino",
          location: "casino",
        });
      await open(505);
      await text(page, "Welcome bonus").waitFor();
      await take("played");
      await text(page, "Give up this bonus").click();
      await text(page, "Give up the bonus?").waitFor();
      await take("give-up");
      await answer(stage, "Keep the bonus");
      await open(507);
      await text(page, "Harbour Nights").waitFor();
      await take("offer");
      await open(506);
      await text(page, "Second deposit, 50 %").waitFor();
      await take("waits");
      await open(501);
      await text(page, "Free bet for the derby").waitFor();
      await take("free-bet");
      const { bonuses } = world.players.get("demo-bonus")!;
      // Takes the free bet away in the world while its page is still open. The app goes on
      // offering to turn it into money and learns from the answer that the bonus is gone.
      bonuses.remove({ id: 501 }, "bet 1");
      await button(page, /^Turn into/).click();
      await answer(stage, "Give up");
      await text(page, "OK").click();
      await text(page, "You no longer have this bonus").waitFor();
      await take("gone");
    },
  },
  bonuses_states: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await enter(stage, "demo");
      await openPage("SportBonusesPage");
      await text(page, "No bonuses right now").waitFor();
      await take("empty");
      await button(page, "Back").click();
      // Switches off every bonus feature for the last picture. The app must restart to start with
      // these settings, after which the player logs in again.
      world.settings.site.change({ features: { bonuses: nothing } });
      await restart(page);
      // Added after the restart and before the list opens, so that the same page that was empty
      // before now fails to load.
      world.faults.add({ kind: "refuse", command: "get_bonus_details" });
      await enter(stage, "demo");
      await openPage("SportBonusesPage");
      await text(page, "Your bonuses didn't load").waitFor();
      await take("failed");
      await button(page, "Back").click();
      await openPage("BonusesPage");
      await text(page, "No bonuses on this site yet").waitFor();
      await take("none-on-site");
    },
  },
  deposit_offers: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await enter(stage);
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "For your bets").waitFor();
      // The offers and the payment methods may arrive separately, so both are waited for before
      // the picture.
      await text(page, "Velmo Wallet").waitFor();
      await take("several");
      await openPage("FreeDudInfoPage");
      await text(page, "In the betslip").waitFor();
      await take("free-bet-info");
    },
  },
};
