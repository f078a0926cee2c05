/*
 * Measures the benchmarks whose paths contain one of the command line's arguments, or all of them
 * without arguments. Those for the engines are bundled into one script each and run one after
 * another in blocking child processes, so that they don't compete with each other. Page benchmarks
 * come last and share one browser and one export of the app. The scripts go through a folder named
 * after the process id, which is registered for removal before the work starts.
 */
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { chromium } from "playwright-core";
import type { SpeedTools } from "../e2e/speed/SpeedTools";
import { exportBarePage, exportWebApp } from "./app/exportWebApp";
import { bundle, lowerForHermes } from "./bench/bundle";
import { findBrowser } from "./browser/findBrowser";
import { exitOnSignals, removeAtEnd } from "./processes";

const folder = `build/bench-${process.pid}`;

const hermesFolders: Partial<Record<NodeJS.Platform, string>> = {
  darwin: "osx-bin",
  linux: "linux64-bin",
  win32: "win64-bin",
};
const hermes = `node_modules/hermes-engine-cli/${hermesFolders[process.platform]}`;

/**
 * Runs every `thing.bench.ts` in Node.js and in Hermes, the phones' engine; `thing.node.bench.ts` only
 * in Node.js. A `thing.page.bench.ts` gets a browser and the app's release build.
 */
async function measureAll(filters: readonly string[]) {
  const files = ["src", "sandbox", "scripts", "e2e"]
    .flatMap((root) => readdirSync(root, { recursive: true }).map((path) => join(root, `${path}`)))
    .filter((path) => path.endsWith(".bench.ts"))
    .filter((path) => filters.length === 0 || filters.some((filter) => path.includes(filter)));
  mkdirSync(folder, { recursive: true });
  const isOfPage = (file: string) => file.endsWith(".page.bench.ts");
  for (const file of files.filter((file) => !isOfPage(file))) {
    const script = await bundle(file);
    runInNode(script);
    if (!file.endsWith(".node.bench.ts")) runInHermes(await lowerForHermes(script));
  }
  await runInBrowser(files.filter(isOfPage));
}

async function runInBrowser(files: readonly string[]) {
  if (files.length === 0) return;
  const webFolder = await exportWebApp({ isRelease: true });
  const bareFolder = await exportBarePage();
  const browser = await chromium.launch(await findBrowser());
  try {
    for (const file of files) {
      // A plain relative path would be looked up as a package, so the import needs a file URL.
      const { default: measure } = await import(pathToFileURL(file).href);
      await measure({ browser, webFolder, bareFolder } satisfies SpeedTools);
    }
  } finally {
    // Closes the browser even if a benchmark throws; the error still ends the run.
    await browser.close();
  }
}

/**
 * Reuses one file name, since the call blocks until the script ends. A script that exits with an
 * error throws here, and the remaining benchmarks don't run.
 */
function runInNode(script: string) {
  writeFileSync(`${folder}/node.cjs`, script);
  execFileSync(process.execPath, [`${folder}/node.cjs`], { stdio: "inherit" });
}

function runInHermes(script: string) {
  writeFileSync(`${folder}/hermes.js`, script);
  const bytecode = `${folder}/hermes.hbc`;
  // Compiles to optimised bytecode beforehand, so that the measuring process doesn't have to parse
  // the source.
  const options = ["-O", "-w", "-emit-binary", "-out", bytecode, `${folder}/hermes.js`];
  execFileSync(`${hermes}/hermesc`, options, { stdio: "inherit" });
  execFileSync(`${hermes}/hermes`, [bytecode], { stdio: "inherit" });
}

exitOnSignals(1);
removeAtEnd(folder);
measureAll(process.argv.slice(2)).catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
