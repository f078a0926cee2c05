import { type ChildProcess, spawn, spawnSync } from "node:child_process";
import { rmSync } from "node:fs";
import { setTimeout } from "node:timers/promises";

const running = new Set<ChildProcess>();
const folders = new Set<string>();

// Kills child processes and removes temporary folders, however this process ends.
process.on("exit", () => {
  for (const child of running) killGroup(child);
  for (const folder of folders) rmSync(folder, { recursive: true, force: true });
});

export const removeAtEnd = (folder: string) => void folders.add(folder);

/** Exits normally on Ctrl-C and similar signals, so that the "exit" handlers run. */
export function exitOnSignals(code: number) {
  for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
    process.on(signal, () => process.exit(code));
  }
  exitWithParent(code);
}

/**
 * Exits once the parent process has changed. When npm is told to stop, it only stops the shell between
 * itself and this process, so no signal arrives here.
 */
async function exitWithParent(code: number) {
  const parent = process.ppid;
  while (process.ppid === parent) await setTimeout(300, undefined, { ref: false });
  process.exit(code);
}

/**
 * Whether the system has process groups. If so, child processes start in their own group, and are killed
 * together with their children.
 */
export const hasProcessGroups = process.platform !== "win32";

/** Runs a script in a child process, with piped output and no input. */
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

/** Kills the child process when this one exits, and the child's own children when it exits. */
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
    // The group has already ended.
  }
}
