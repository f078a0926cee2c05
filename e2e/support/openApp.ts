import type { Browser, Page } from "playwright-core";
import { serveSandbox } from "../../sandbox/serve";
import type { World } from "../../sandbox/World";
import type { PageArguments, PageName } from "../../src/core/navigation/pages";

export interface OpenApp {
  readonly page: Page;
  readonly world: World;
  /** Uncaught exceptions, and errors in the page's console. */
  readonly errors: string[];
  /** Opens a page directly by its name. */
  openPage<Name extends PageName>(
    name: Name,
    ...rest: undefined extends PageArguments<Name> ? [PageArguments<Name>?] : [PageArguments<Name>]
  ): Promise<void>;
  close(): Promise<void>;
}

interface Options {
  readonly world: World;
  /** Device pixels per CSS pixel. */
  readonly density?: number;
  /** For a release build: leaves the page's sockets and clock alone, since faking them costs time. */
  readonly isRelease?: boolean;
}

/** Milliseconds to wait for anything on a page. High, for busy machines. */
export const timeout = 45_000;

/**
 * The browser's own messages about failed requests and connections. Whether one is an error is up to the
 * app.
 */
const networkNote = /^(?:Failed to load resource|WebSocket (?:connection|is already in CLOSING))/;

/** Opens the app as on a phone, with a browser profile and a sandbox of its own. */
export async function openApp(
  browser: Browser,
  webFolder: string,
  { world, density, isRelease }: Options,
): Promise<OpenApp> {
  const sandbox = await serveSandbox({ folder: webFolder, world });
  const context = await browser.newContext({
    baseURL: `http://localhost:${sandbox.port}`,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: density,
    hasTouch: true,
    isMobile: true,
    reducedMotion: "reduce",
    timezoneId: "UTC",
  });
  context.setDefaultTimeout(timeout);
  // High, since all journeys start at once, and each loads the whole app.
  context.setDefaultNavigationTimeout(120_000);
  // Blocks the connection to the hot-reload server, which isn't running.
  if (!isRelease) await context.routeWebSocket(/\/(hot|message)$/, () => {});
  const page = await context.newPage();
  const errors: string[] = [];
  page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
  page.on("console", (message) => {
    if (message.type() !== "error" || networkNote.test(message.text())) return;
    errors.push(`${message.text()} ${message.location().url}`);
  });
  async function close() {
    await context.close();
    await sandbox.close();
  }
  try {
    // The page's clock must match the world's.
    if (!isRelease) await page.clock.install({ time: world.clock.now });
    await page.goto("/");
  } catch (error) {
    await close();
    throw error;
  }
  return {
    page,
    world,
    errors,
    async openPage(name, ...[values]) {
      // Waits for the end of the start-up, which would close the page again.
      await page
        .getByRole("tablist", { includeHidden: true })
        .last()
        .waitFor({ state: "attached" });
      await page.evaluate(
        ([name, values]) => void window.rivolo?.openPage(name as never, values as never),
        [name, values] as const,
      );
    },
    close,
  };
}
