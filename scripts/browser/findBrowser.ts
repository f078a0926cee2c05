import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium, type LaunchOptions } from "playwright-core";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

const usualPlaces = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
  "C:\\Program Files (x86)\\Google\\Chrome\\Application\\chrome.exe",
];

/** Blocks the internet, so that a page that needs it fails on every machine. */
const options: LaunchOptions = {
  args: ["--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE *.localhost"],
};

/** Finds an installed browser. If there is none, installs one. */
export async function findBrowser(): Promise<LaunchOptions> {
  const found = (await findInstalled()) ?? (await findDownloaded());
  if (found) return found;
  console.log("Installing a browser ...");
  run(process.execPath, "node_modules/playwright-core/cli.js", "install", "chromium");
  const downloaded = await findDownloaded();
  if (downloaded) return downloaded;
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    run("apt-get", "update");
    run("apt-get", "install", "--yes", "--no-install-recommends", "chromium");
    const installed = await findInstalled();
    if (installed) return installed;
  }
  throw new Error("No browser starts here: install Chromium or Google Chrome and try again.");
}

async function findInstalled() {
  const folders = (process.env.PATH ?? "").split(delimiter);
  const paths = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  for (const executablePath of [...paths, ...usualPlaces].filter(existsSync)) {
    if (await starts({ ...options, executablePath })) return { ...options, executablePath };
  }
}

/** Playwright's own browser, if it was downloaded before. */
async function findDownloaded() {
  if (await starts(options)) return options;
}

/**
 * Launches the browser to make sure that it works: the file may lack libraries, or be a stub that only
 * suggests an installation.
 */
async function starts(launch: LaunchOptions) {
  try {
    await (await chromium.launch(launch)).close();
    return true;
  } catch {
    return false;
  }
}

function run(program: string, ...options: string[]) {
  spawnSync(program, options, {
    env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
    stdio: ["ignore", "inherit", "inherit"],
    timeout: 5 * 60_000,
  });
}
