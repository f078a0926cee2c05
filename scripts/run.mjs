// Runs the given script after checking its requirements: a recent Node.js and the installed packages. So
// this file and scripts/setup/ must also run on an old Node.js, and may import only its built-in
// modules.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { isSupportedNode, lowestVersions } from "./setup/nodeVersion.mjs";
import { hasPackages, installPackages } from "./setup/packages.mjs";

const root = fileURLToPath(new URL("..", import.meta.url));

async function run(script, options) {
  const { engines } = JSON.parse(readFileSync(join(root, "package.json"), "utf8"));
  if (!isSupportedNode(process.versions.node, engines.node)) {
    const versions = lowestVersions(engines.node).join(", ");
    return giveUp(`Rivolo needs Node.js ${versions} or newer; this is ${process.versions.node}.`);
  }
  if (!hasPackages(root) && !installPackages(root)) {
    return giveUp('The install failed twice: npm tells the reason above. Try "npm ci" by hand.');
  }
  process.chdir(root);
  process.argv = [process.argv[0], join(root, script), ...options];
  if (script.endsWith(".ts")) await import("tsx");
  await import(pathToFileURL(process.argv[1]).href);
}

function giveUp(reason) {
  console.error(reason);
  // The last line of "npm test" is always the count.
  if (process.env.npm_lifecycle_event === "test") console.log("0 passed, 1 failed");
  process.exitCode = 1;
}

run(process.argv[2], process.argv.slice(3)).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
