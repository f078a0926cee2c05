import { execFile } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import { resolve } from "node:path";
import { promisify } from "node:util";
import { removeAtEnd } from "../processes";
import { expo, testedExpo } from "./expo";
import { outsideServices } from "./outsideServices";

interface ExportOptions {
  /** The build that players get: minified, and without the checks for developers. */
  readonly isRelease?: boolean;
}

/**
 * Builds the web app and returns its folder. The app uses the host that it was loaded from as its
 * backend. Each process builds into a folder of its own, which is removed at the end, so that parallel
 * runs don't collide.
 */
export async function exportWebApp({ isRelease = false }: ExportOptions = {}): Promise<string> {
  const folder = `build/web-${process.pid}`;
  removeAtEnd(folder);
  await exportProject(".", folder, isRelease ? [] : ["--dev"]);
  return folder;
}

/**
 * Builds a minimal React Native page as a baseline for benchmarks. By default it only shows "Ready", and
 * again after a tap.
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
