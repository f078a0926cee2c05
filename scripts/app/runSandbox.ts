import { fork } from "node:child_process";
import { once } from "node:events";
import { readdirSync, watch } from "node:fs";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";
import type { Snapshot } from "../../sandbox/snapshot";
import { hasProcessGroups, killAtExit, killGroup } from "../processes";
import type { StartMessage } from "./sandboxProcess";

const folder = "sandbox";

/**
 * Milliseconds to wait for further changes: editors save several files at once, and write some in
 * several steps.
 */
const debounceTime = 100;

/** Runs the sandbox, and restarts it whenever its code is saved. Players stay logged in. */
export async function runSandbox(port: number): Promise<never> {
  let snapshot: Snapshot | undefined;
  while (true) {
    const change = waitForChange();
    const options = { detached: hasProcessGroups };
    const sandbox = killAtExit(fork("scripts/run.mjs", ["scripts/app/sandboxProcess.ts"], options));
    const exit = once(sandbox, "exit");
    sandbox.on("message", (message) => {
      snapshot = message as Snapshot;
    });
    // Ignores the error if the process has already ended: its own output says why.
    sandbox.send({ port, snapshot } satisfies StartMessage, () => {});
    const hasExited = await Promise.race([change, exit.then(() => true)]);
    if (hasExited) console.error("The sandbox has ended. It restarts when its code is saved.");
    await change;
    await setTimeout(debounceTime);
    killGroup(sandbox);
    await exit;
    console.log("The sandbox restarts: its code was saved.");
  }
}

/** Watches each folder by itself: recursively, Node.js on Linux misses files that an editor replaces. */
async function waitForChange() {
  const folders = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map((entry) => join(entry.parentPath, entry.name));
  const watchers = [folder, ...folders].map((path) => watch(path));
  await new Promise<void>((resolve) => {
    for (const watcher of watchers) {
      watcher.on("change", (_, name) => {
        // A name without a dot is a folder, which isn't watched yet.
        if (/(?<!\.test)\.(?:ts|json)$|^[^.]+$/.test(`${name}`)) resolve();
      });
      // On Windows, a deleted folder is an error.
      watcher.on("error", () => resolve());
    }
  });
  for (const watcher of watchers) watcher.close();
}
