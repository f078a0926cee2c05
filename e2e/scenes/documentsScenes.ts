/*
 * Plays the sending and checking of identity papers: as a guest, through the online check, under
 * two other brands, and on the pages for the UK and GamStop. The scenes log in as "demo-papers"
 * and wait for a text that marks the new state before they hand it to take. Checks that take time
 * are moved on through the world's own clock, and failures are set up as faults in that same
 * world.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { pickFile } from "../support/pickFile";
import type { Scene } from "./Scene";

const small = { width: 320, height: 568 };

export const documentsScenes: Readonly<Record<string, Scene>> = {
  documents: {
    async play({ page, openPage, take }) {
      await openPage("DocumentsPage");
      // A guest gets the request to log in here; the same page is opened again after the login to
      // reach the form.
      await text(page, "Log in").waitFor();
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await openPage("DocumentsPage");
      await text(page, "Kind of document").waitFor();
      await take("empty");
      await page.getByLabel("Kind of document, ").last().click();
      await text(page, "Bill with your address").waitFor();
      await take("kinds");
      // Without exact, getByText also finds longer texts that contain these words, and a click on
      // several matches fails.
      await page.getByText("Identity card", { exact: true }).click();
      await pickFile(page, "Photo or file", "identity-card-front.png");
      await take("ready");
      await tab(page, "Sent").click();
      await text(page, "Being checked").waitFor();
      await take("sent");
      await tab(page, "What we accept").click();
      await take("accepted");
      await tab(page, "Send").click();
      // The small window stays for the rest of the scene, so the Arabic state is taken in it too.
      await page.setViewportSize(small);
      await take("small");
      await tab(page, "Sent").click();
      await text(page, "Being checked").waitFor();
      await take("sent_small");
      await changeLanguage(page, "ar_AE");
      // After the change of language the tab is found by its translated name; "Sent" would no
      // longer match.
      await tab(page, "المُرسلة").click();
      await take("sent_arabic");
    },
  },
  documents_verified: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await openPage("DocumentsPage");
      await text(page, "Quicker: online").waitFor();
      await button(page, /^Verify me online/).click();
      // The check runs inside an iframe, whose content the page's own locators don't reach, so
      // both clicks go through frameLocator.
      await page.frameLocator("iframe").getByText("It's me").click();
      await page.frameLocator("iframe").getByText("Back to the app").click();
      await text(page, "Your identity is being checked").waitFor();
      await take("checking");
      // Lets ten seconds pass in the world without a real wait. It must come after "checking" is
      // taken, because the verdict replaces that text.
      world.advance(10_000);
      await text(page, "You're verified").waitFor();
      await take("online");
    },
  },
  documents_slots: {
    async play({ page, world, openPage, take }) {
      // The brand is set in the running page before the login. If window.rivolo were missing, the
      // optional call would do nothing and the scene would only stop later, at the wait for the
      // account's number.
      await page.evaluate(() => window.rivolo?.setBrand("ivrandelo"));
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await openPage("DocumentsPage");
      await text(page, "First add the account's number").waitFor();
      await take("empty");
      await pickFile(page, "Photo or file", "identity-blurred.png");
      await button(page, "Send").click();
      await page.getByRole("alertdialog").getByText("OK").click();
      // The file is judged after the world's clock has moved on; the refusal below can't be
      // awaited before that.
      world.advance(10_000);
      await text(page, "Refused: it can't be read").waitFor();
      await pickFile(page, "Photo or file", "identity-card.png");
      await page.setViewportSize({ width: 390, height: 1000 });
      await take("refused");
      await page.setViewportSize(small);
      await take("small");
    },
  },
  documents_other: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await openPage("GamStopPage");
      await text(page, "www.gamstop").waitFor();
      await take("gamstop");
      await openPage("UkDocumentCheckPage");
      await page.getByLabel("Country of the document, ").last().click();
      await text(page, "Albania").waitFor();
      await take("countries");
      await text(page, "Albania").click();
      await pickFile(page, "Photo or file", "passport.png");
      await take("uk");
      await button(page, "Back").click();
      await page.evaluate(() => window.rivolo?.setBrand("nolbertiva_pl"));
      await openPage("DocumentsPage");
      await text(page, "Your profile isn't complete").waitFor();
      await take("incomplete");
      // Added while the documents page is already open, so that just the loading behind the "Sent"
      // tab is refused.
      world.faults.add({ kind: "refuse", command: "get_images" });
      await tab(page, "Sent").click();
      await text(page, "Try again").waitFor();
      await take("error");
    },
  },
};
