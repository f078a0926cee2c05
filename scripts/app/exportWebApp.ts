import { execFile } from "node:child_process";
import { rmSync } from "node:fs";
import { promisify } from "node:util";
import { expo, quietExpo } from "./expo";

/**
 * Builds the browser's app, which finds its backend where it was loaded from, and returns the folder.
 * Each process has a folder of its own while it runs, so that two runs don't disturb each other.
 */
export async function exportWebApp(): Promise<string> {
  const folder = `build/web-${process.pid}`;
  process.on("exit", () => rmSync(folder, { recursive: true, force: true }));
  const options = ["export", "--platform", "web", "--dev", "--output-dir", folder];
  await promisify(execFile)(process.execPath, [expo, ...options], {
    env: {
      ...process.env,
      ...quietExpo,
      CI: "1",
      EXPO_PUBLIC_ENVIRONMENT: "dev",
      EXPO_PUBLIC_CONFIG_SERVICE_URL: "",
      EXPO_PUBLIC_RECAPTCHA_URL: "",
    },
  }).catch(({ stdout, stderr }) => {
    throw new Error(`The app can't be built:\n${stdout}${stderr}`);
  });
  return folder;
}
