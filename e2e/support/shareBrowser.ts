import { chromium } from "playwright-core";
import type { TestProject } from "vitest/node";
import { exportWebApp } from "../../scripts/app/exportWebApp";
import { findBrowser } from "../../scripts/browser/findBrowser";

declare module "vitest" {
  interface ProvidedContext {
    webFolder: string;
    browser: string;
  }
}

/** Builds the app and starts a browser once, for all journeys of a run. */
export default async function shareBrowser(project: TestProject) {
  const [webFolder, options] = await Promise.all([exportWebApp(), findBrowser()]);
  const browser = await chromium.launchServer(options);
  project.provide("webFolder", webFolder);
  project.provide("browser", browser.wsEndpoint());
  return () => browser.close();
}
