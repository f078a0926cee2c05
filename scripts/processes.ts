import { type ChildProcess, spawn, spawnSync } from "node:child_process";
import { rmSync } from "node:fs";
import { setTimeout } from "node:timers/promises";

const running = new Set<ChildProcess>();
const folders = new Set<string>();

// Whatever ends this process, an error included, ends what it started and clears what it left.
process.on("exit", () => {
  for (const child of running) killGroup(child);
  for (const folder of folders) rmSync(folder, { recursive: true, force: true });
});

/** The folder isn't needed any longer than this process runs. */
export const removeAtEnd = (folder: string) => void folders.add(folder);

/** Makes Ctrl-C and its like an ordinary end of this process. */
export function exitOnSignals(code: number) {
  for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
    process.on(signal, () => process.exit(code));
  }
  exitWithParent(code);
}

/** When npm is told to end, it tells only the shell between us, which leaves us without a parent. */
async function exitWithParent(code: number) {
  const parent = process.ppid;
  while (process.ppid === parent) await setTimeout(300, undefined, { ref: false });
  process.exit(code);
}

/** Where a process needs a group of its own to be killed with its children. */
export const hasProcessGroups = process.platform !== "win32";

/** Starts a script in a process of its own, with its output piped and without input. */
export function startScript(path: string, options: readonly string[], settings = {}) {
  return killAtExit(
    spawn(process.execPath, [path, ...options], {
      env: { ...process.env, ...settings },
      stdio: ["ignore", "pipe", "pipe"],
      detached: hasProcessGroups,
      windowsHide: true,
    }),
  );
}

/** Kills the process when this one exits, and its children when it does. */
export function killAtExit<Child extends ChildProcess>(child: Child): Child {
  running.add(child);
  child.once("exit", () => {
    running.delete(child);
    killGroup(child);
  });
  return child;
}

export function killGroup({ pid }: ChildProcess) {
  if (pid === undefined) return;
  if (process.platform === "win32") {
    spawnSync("taskkill", ["/pid", `${pid}`, "/t", "/f"]);
    return;
  }
  try {
    process.kill(-pid, "SIGKILL");
  } catch {
    // Nothing is left of it.
  }
}
