import type { Browser, Page } from "playwright-core";
import { serveSandbox } from "../../sandbox/serve";
import type { World } from "../../sandbox/World";
import type { PageArguments, PageName } from "../../src/core/navigation/pages";

export interface OpenApp {
  readonly page: Page;
  readonly world: World;
  /** What the page threw or logged as an error. */
  readonly errors: string[];
  /** Opens a page by its name, without the way there. */
  openPage<Name extends PageName>(
    name: Name,
    ...rest: undefined extends PageArguments<Name> ? [PageArguments<Name>?] : [PageArguments<Name>]
  ): Promise<void>;
  close(): Promise<void>;
}

interface Options {
  readonly world: World;
  /** Pixels of the picture for each of the page's. */
  readonly density?: number;
  /** Nothing of the tools stands between a release build, its sockets and its clock: it takes time. */
  readonly isRelease?: boolean;
}

/** Milliseconds in which a page may do what is waited for: the machine may be busy. */
export const timeout = 45_000;

/**
 * The browser's own remarks on failed requests and broken connections: whether one is an error is for
 * the app to say.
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
  });
  context.setDefaultTimeout(timeout);
  // All journeys begin at once, each with a whole build to load.
  context.setDefaultNavigationTimeout(120_000);
  // A build with the developers' tools looks for the server that would reload it.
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
    // The world may live at another time.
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
      // The end of the start-up would close it again.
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
