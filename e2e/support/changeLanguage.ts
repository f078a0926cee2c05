import type { Page } from "playwright-core";

/** Changes the app's language, and waits for the new session in which the backend uses it, too. */
export async function changeLanguage(page: Page, language: "ar_AE" | "de_DE") {
  const connection = page.waitForEvent("websocket", (socket) => socket.url().endsWith("/socket"));
  await page.evaluate((key) => window.rivolo?.settings.setLanguage(key), language);
  await (await connection).waitForEvent("framereceived");
}
