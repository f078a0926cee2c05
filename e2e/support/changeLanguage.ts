import type { Page } from "playwright-core";
import { text } from "./find";

/** What the app says while the backend begins a session in the new language. */
const reconnecting = { de_DE: "Verbindung wird hergestellt", ar_AE: "جارٍ إعادة الاتصال" };

/** Has the app speak another language, and waits until all of it does. */
export async function changeLanguage(page: Page, language: keyof typeof reconnecting) {
  await page.evaluate((key) => window.rivolo?.settings.setLanguage(key), language);
  const cover = text(page, reconnecting[language]);
  await cover.waitFor();
  await cover.waitFor({ state: "hidden" });
}
