import type { Page } from "playwright-core";

/** Has the app speak another language, and waits until the backend does, too: in a new session. */
export async function changeLanguage(page: Page, language: "ar_AE" | "de_DE") {
  const connection = page.waitForEvent("websocket", (socket) => socket.url().endsWith("/socket"));
  await page.evaluate((key) => window.rivolo?.settings.setLanguage(key), language);
  await (await connection).waitForEvent("framereceived");
}
