import { dismissBrowser, openBrowserAsync } from "expo-web-browser";

/** Opens a web page in a browser over the app. Rejects on phones without a browser. */
export const openInAppBrowser: ((url: string) => Promise<unknown>) | undefined = openBrowserAsync;

/**
 * Closes the browser opened over the app, if any. Android does so by itself when the app comes to the
 * front.
 */
export async function closeInAppBrowser(): Promise<void> {
  try {
    await dismissBrowser();
  } catch {
    // No browser was open.
  }
}
