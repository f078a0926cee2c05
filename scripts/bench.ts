import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { bundle, lowerForHermes } from "./bench/bundle";
import { exitOnSignals } from "./processes";

const folder = `build/bench-${process.pid}`;

const hermesFolders: Partial<Record<NodeJS.Platform, string>> = {
  darwin: "osx-bin",
  linux: "linux64-bin",
  win32: "win64-bin",
};
const hermes = `node_modules/hermes-engine-cli/${hermesFolders[process.platform]}`;

/** Every `thing.bench.ts`, run by Node.js and by the phones' engine; `thing.node.bench.ts` by the first alone. */
async function measureAll(filters: readonly string[]) {
  const files = ["src", "sandbox", "scripts"]
    .flatMap((root) => readdirSync(root, { recursive: true }).map((path) => join(root, `${path}`)))
    .filter((path) => path.endsWith(".bench.ts"))
    .filter((path) => filters.length === 0 || filters.some((filter) => path.includes(filter)));
  mkdirSync(folder, { recursive: true });
  for (const file of files) {
    const script = await bundle(file);
    runInNode(script);
    if (!file.endsWith(".node.bench.ts")) runInHermes(await lowerForHermes(script));
  }
}

function runInNode(script: string) {
  writeFileSync(`${folder}/node.cjs`, script);
  execFileSync(process.execPath, [`${folder}/node.cjs`], { stdio: "inherit" });
}

function runInHermes(script: string) {
  writeFileSync(`${folder}/hermes.js`, script);
  const bytecode = `${folder}/hermes.hbc`;
  const options = ["-O", "-w", "-emit-binary", "-out", bytecode, `${folder}/hermes.js`];
  execFileSync(`${hermes}/hermesc`, options, { stdio: "inherit" });
  execFileSync(`${hermes}/hermes`, [bytecode], { stdio: "inherit" });
}

exitOnSignals(1);
process.on("exit", () => rmSync(folder, { recursive: true, force: true }));
measureAll(process.argv.slice(2)).catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
