import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { join } from "node:path";

/**
 * Whether node_modules matches the lock file. npm writes a hidden lock file there as the last step of an
 * install, so an interrupted one counts as missing.
 */
export function hasPackages(folder) {
  const wanted = readLockFile(join(folder, "package-lock.json"));
  let installed;
  try {
    installed = readLockFile(join(folder, "node_modules", ".package-lock.json"));
  } catch {
    return false;
  }
  return Object.keys(wanted).every((path) => {
    if (path === "") return true;
    // Optional packages for other systems aren't installed.
    if (!installed[path]) return wanted[path].optional === true;
    return installed[path].version === wanted[path].version;
  });
}

/** Installs what the lock file names; a failed install, often the network's fault, gets a second try. */
export function installPackages(folder) {
  console.log("Installing the packages that package-lock.json names ...");
  return install(folder) || install(folder);
}

function install(folder) {
  const { status } = spawnSync("npm ci --include=dev --no-audit --no-fund --loglevel=error", {
    cwd: folder,
    shell: true,
    stdio: ["ignore", "inherit", "inherit"],
  });
  return status === 0;
}

function readLockFile(path) {
  return JSON.parse(readFileSync(path, "utf8")).packages;
}
