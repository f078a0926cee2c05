/*
 * Follows an investment from the first page of the book to its partial sale, and then shows the
 * pages of a player who has none. The long scene is one chain: the guest's choice goes into the
 * betslip, the login happens from there, and the investment made is the one sold back later. Its
 * steps can't be reordered or dropped without breaking those after them.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { passToast } from "../support/passToast";
import type { Scene } from "./Scene";

export const investScenes: Readonly<Record<string, Scene>> = {
  invest_book: {
    async play({ page, openPage, take }) {
      await openPage("InvestBookPage");
      await take("start");
      await button(page, "Offers").click();
      await text(page, "Saltmarsh Homes").waitFor();
      await take("countries");
      await text(page, "Saltmarsh Homes").click();
      await text(page, "Copper Lane 19").waitFor();
      await take("brand");
      await text(page, "Copper Lane 19").click();
      await text(page, "Monthly income").waitFor();
      await take("collection");
      await button(page, "Invest").click();
      await text(page, "Clear betslip").waitFor();
      await take("betslip_guest");
      await button(page, "Log in").click();
      // The choice made as a guest has to outlast the login, since the next step fills in its
      // amount.
      await logIn(page);
      await page.getByLabel("Amount Copper Lane 19").fill("99.50");
      await take("betslip");
      // Each dot fits any one character, so the pattern holds for whichever kind of space stands
      // before the amount.
      await button(page, /^Invest.99.50/).click();
      await text(page, "Your money is invested").waitFor();
      await take("invested");
      await passToast(page);
      await openPage("ActiveInvestmentsPage");
      await button(page, "Sell back").click();
      await text(page, "All of it").waitFor();
      await take("burn_out");
      await text(page, "A part").click();
      // Without `exact`, the label would also fit longer ones such as "Amount Copper Lane 19".
      await page.getByLabel("Amount", { exact: true }).fill("40");
      await take("burn_out_part");
      await page.getByLabel("Amount", { exact: true }).press("Enter");
      await button(page, "Sell back").click();
      await text(page, "Sold back").waitFor();
      await button(page, "OK").click();
      await take("investments");
    },
  },
  invest_nothing: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("ActiveInvestmentsPage");
      await text(page, "You have no investments yet").waitFor();
      await take("yet");
      // Added only after the first picture, so that the refusal meets the list of collections.
      world.faults.add({ kind: "refuse", command: "halvenor_get_book_collections" });
      await openPage("InvestCollectionsPage");
      await text(page, "Try again").waitFor();
      await take("loaded");
    },
  },
};
