import type { Page } from "playwright-core";
import { button } from "./find";

/** Fills in the login form that is open, and sends it. */
export async function logIn(page: Page, username = "demo", password = "demo") {
  await page.getByLabel("Email or username").filter({ visible: true }).fill(username);
  await page.getByLabel("Password", { exact: true }).filter({ visible: true }).fill(password);
  await button(page, "Log in").click();
}

/** Logs out. Starts on a main tab. */
export async function logOut(page: Page) {
  await button(page, "Menu").click();
  await button(page, "Log out").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Log out" }).click();
}
