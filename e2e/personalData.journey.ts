/*
 * Edits a profile in the page while the sandbox changes the same profile from its side. An address
 * is proved by a code and stored at once, whereas the other fields wait for "Save" and the
 * password. The journey checks that pushes leave unsaved input alone, and compares the stored
 * fields after each step.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a mistyped address is corrected and proved, and the rest saved", async (app) => {
  const { page, world, openPage } = app;
  world.settings.partner.change({ verificaition_channel_types: [2] });
  const player = world.players.get("demo-empty")!;
  const { profile } = player;
  const sayOk = () => page.getByRole("alertdialog").getByRole("button", { name: "OK" }).click();
  await openPage("LoginPage");
  await logIn(page, "demo-empty");
  await button(page, "Deposit").waitFor();
  // The support corrects the name.
  player.change({ first_name: "Emilio" });
  await openPage("PersonalInformationPage");
  await text(page, "Emilio").waitFor();
  const address = page.getByLabel("Email", { exact: true }).last();
  await address.fill("emli@post.example");
  await button(page, "Send me a code").click();
  await sayOk();
  await text(page, "We sent it to emli@post.example").waitFor();
  // Typed between the two codes and left unsaved, to see whether it outlasts the change of address
  // below.
  await page.getByLabel("Town").fill("Kiel");
  // The code for the mistyped address is never entered. The corrected one needs a code of its own.
  await address.fill("emil@post.example");
  await button(page, "Send me a code").click();
  await sayOk();
  await text(page, "We sent it to emil@post.example").waitFor();
  await page.getByLabel("Code", { exact: true }).fill("123456");
  await button(page, "Confirm").click();
  await text(page, "We know now that emil@post.example is yours").waitFor();
  await sayOk();
  await button(page, "Send me a code").waitFor({ state: "detached" });
  expect(profile.fields).toMatchObject({ email: "emil@post.example", is_email_verified: true });

  // The push with the new address must not overwrite what was typed.
  expect(await page.getByLabel("Town").inputValue()).toBe("Kiel");
  await button(page, "Save").click();
  await page.getByLabel("Your password").fill("demo");
  await button(page, "Save").click();
  await text(page, "Saved").waitFor();
  await sayOk();
  expect(profile.fields.city).toBe("Kiel");

  // The next change needs the password again.
  await page.getByLabel("Postcode").fill("٢٤١٠٣");
  await page.getByLabel("Mobile number").fill("0049 151 220 44");
  await page.getByLabel("IBAN").fill("DE02 1203 0000 0000 2020 51");
  await button(page, "Save").click();
  // Waits until the password field has the focus, which shows that "Save" led there instead of
  // saving.
  await page.getByLabel("Your password").and(page.locator(":focus")).waitFor();
  await page.getByLabel("Your password").fill("demo");
  await button(page, "Save").click();
  await text(page, "Saved").waitFor();
  // What was typed is stored in one plain form: the Arabic-Indic digits become 24103, the phone
  // number loses its leading 00 and its spaces, and the IBAN loses its spaces.
  expect(profile.fields).toMatchObject({
    zip_code: "24103",
    phone: "4915122044",
    iban: "DE02120300000000202051",
  });
});
