import { execFile } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import { resolve } from "node:path";
import { promisify } from "node:util";
import { removeAtEnd } from "../processes";
import { expo, testedExpo } from "./expo";
import { outsideServices } from "./outsideServices";

interface ExportOptions {
  /** As players get it: small, fast, without the developers' checks. */
  readonly isRelease?: boolean;
}

/**
 * Builds the browser's app, which finds its backend where it was loaded from, and returns the folder.
 * Each process has a folder of its own while it runs, so that two runs don't disturb each other.
 */
export async function exportWebApp({ isRelease = false }: ExportOptions = {}): Promise<string> {
  const folder = `build/web-${process.pid}`;
  removeAtEnd(folder);
  await exportProject(".", folder, isRelease ? [] : ["--dev"]);
  return folder;
}

/**
 * Builds a page of the same framework that only says "Ready", and so again after a tap: what every page
 * costs at least. Or a page of another script.
 */
export async function exportBarePage(script = bareProject["index.js"]): Promise<string> {
  const folder = `build/bare-${process.pid}-${script.length}`;
  removeAtEnd(folder);
  mkdirSync(folder, { recursive: true });
  const files = { ...bareProject, "index.js": script };
  for (const [name, text] of Object.entries(files)) writeFileSync(`${folder}/${name}`, text);
  await exportProject(folder, `${folder}/web`);
  return `${folder}/web`;
}

const bareProject = {
  "package.json": '{ "name": "bare", "version": "1.0.0", "main": "index.js" }',
  "app.json": '{ "expo": { "name": "bare", "slug": "bare", "web": { "output": "single" } } }',
  "index.js": `
    import { registerRootComponent } from "expo";
    import { useState } from "react";
    import { Text } from "react-native";
    registerRootComponent(() => {
      const [taps, setTaps] = useState(0);
      return <Text onPress={() => setTaps(taps + 1)}>Ready {taps}</Text>;
    });
  `,
};

async function exportProject(project: string, folder: string, options: readonly string[] = []) {
  const script = resolve(expo);
  const output = resolve(folder);
  const all = ["export", "--platform", "web", "--output-dir", output, ...options];
  await promisify(execFile)(process.execPath, [script, ...all], {
    cwd: project,
    env: {
      ...process.env,
      ...testedExpo,
      EXPO_PUBLIC_ENVIRONMENT: "dev",
      ...outsideServices(() => ""),
    },
  }).catch(({ stdout, stderr }) => {
    throw new Error(`The app can't be built:\n${stdout}${stderr}`);
  });
}
