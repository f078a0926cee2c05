import { dismissBrowser, openBrowserAsync } from "expo-web-browser";

/** Shows a web page over the app, with the way back to it. It fails on phones without a browser. */
export const openInAppBrowser: ((url: string) => Promise<unknown>) | undefined = openBrowserAsync;

/** Takes the page away, if there is one. Android does so by itself when it brings the app to the front. */
export async function closeInAppBrowser(): Promise<void> {
  try {
    await dismissBrowser();
  } catch {
    // None was open.
  }
}
