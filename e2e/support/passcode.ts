/*
 * Sets a passcode by entering it twice, one button per digit.
 */
import type { Page } from "playwright-core";
import { button, text } from "./find";
import type { OpenApp } from "./openApp";

/** Sets a passcode. Requires a login. */
export async function setUpPasscode({ page, openPage }: OpenApp, passcode: string) {
  await openPage("PasscodePage", { flow: "setUp" });
  await enterPasscode(page, passcode);
  // Without this wait, digits of the second entry could be tapped before the page is ready for
  // them.
  await text(page, "Enter it once more").waitFor();
  await enterPasscode(page, passcode);
  await text(page, "Your passcode protects the app").waitFor();
}

export async function enterPasscode(page: Page, passcode: string) {
  for (const digit of passcode) await button(page, digit).click();
}
