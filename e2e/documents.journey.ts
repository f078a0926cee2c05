/*
 * Takes a player from a refused withdrawal to sending a passport, and on to the same withdrawal
 * once the document is accepted. The simulated world is stopped around the sending, so that the
 * short-lived state "New" can be seen, and started again for the rest.
 */
import { expect } from "vitest";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { pickFile } from "./support/pickFile";

journey(
  "a refused withdrawal leads to the documents, and one of them to the money",
  async (app) => {
    const { page, world, openPage } = app;
    const player = world.players.get("demo-papers")!;
    // Runs twice with the same steps: before the document it ends at a dialog that asks to verify,
    // after it at a withdrawal that is accepted.
    const withdraw = async () => {
      await openPage("WithdrawalPage");
      await text(page, "Tolvi coins").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await button(page, /^Withdraw.50\.00 €/).click();
    };
    await openPage("LoginPage");
    await logIn(page, "demo-papers");
    await withdraw();
    await page.getByRole("alertdialog").getByRole("button", { name: "Verify" }).click();

    await page.getByLabel("Kind of document, ").click();
    await page.getByText("Passport", { exact: true }).click();
    await pickFile(page, "Photo or file", "my-passport.png");
    // The review begins after two seconds, and ends after six.
    world.stop();
    await button(page, "Send this document").click();
    await text(page, "We have your document").waitFor();
    await button(page, "OK").click();
    expect(player.documents.at(-1)).toMatchObject({ type: 3, name: "my-passport.png" });

    await tab(page, "Sent").click();
    // Goes up from the file's name to the element around it, so that "New" and "Accepted" are
    // looked for beside this document and nowhere else.
    const sent = page.getByText("my-passport.png").locator("..");
    await sent.getByText("New").waitFor();
    // Time may go on only now that "New" has been seen. Without this start the review wouldn't
    // come, and the wait for "Accepted" would run out.
    world.start();
    await sent.getByText("Accepted").waitFor();
    await withdraw();
    await text(page, "Withdrawal requested").waitFor();
  },
);
