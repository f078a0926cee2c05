/*
 * Uploads a made-up file of 900,000 bytes through the browser's file chooser, and returns once its
 * name shows on the page.
 */
import type { Page } from "playwright-core";
import { text } from "./find";

/** Taps the field with this label, and uploads a small file. */
export async function pickFile(page: Page, label: string, name: string) {
  await page.getByLabel(`${label}, `).filter({ visible: true }).first().click();
  // Listens before the tap, since a chooser that opens earlier would be missed.
  const chooser = page.waitForEvent("filechooser");
  await page.getByText("Choose a file", { exact: true }).click();
  const mimeType = name.endsWith(".pdf") ? "application/pdf" : "image/png";
  await (await chooser).setFiles({ name, mimeType, buffer: Buffer.alloc(900_000, 7) });
  await text(page, name).waitFor();
}
