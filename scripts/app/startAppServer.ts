import { createInterface } from "node:readline";
import { setTimeout } from "node:timers/promises";
import { stripVTControlCharacters } from "node:util";
import { startScript } from "../processes";
import { expo, quietExpo } from "./expo";

/** Serves the app with hot reload. The promise resolves once a browser can load the app. */
export async function startAppServer(port: number, settings: Record<string, string>) {
  const server = startScript(expo, ["start", "--port", `${port}`], { ...quietExpo, ...settings });
  const lines: string[] = [];
  const isError = createErrorFilter();
  let isReady = false;
  for (const stream of [server.stdout, server.stderr]) {
    createInterface(stream).on("line", (line) => {
      if (!isReady) lines.push(line);
      else if (isError(line)) console.log(line);
    });
  }
  const end = new Promise<never>((_, reject) => {
    server.once("exit", (code) => {
      if (!isReady) console.error(lines.join("\n"));
      reject(new Error(`The app's server has ended with code ${code}.`));
    });
  });
  await Promise.race([end, answer(port)]);
  isReady = true;
  return { end };
}

/** Requests the first bundle, which takes seconds, so that the first visitor doesn't wait for it. */
async function answer(port: number) {
  while (!(await loadApp(`http://localhost:${port}`).catch(() => false))) await setTimeout(100);
}

async function loadApp(address: string) {
  const page = await (await fetch(address)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1];
  if (!script) return false;
  const bundle = await fetch(new URL(script.replaceAll("&amp;", "&"), address));
  if (!bundle.ok) console.error((await bundle.json()).message);
  return true;
}

const start = /^\s*(?:(?:Web|iOS|Android)\s+)?(LOG|INFO|WARN|DEBUG|ERROR|Bundled|Bundling failed)/;

/**
 * Returns a filter for the server's log: true for the lines of an error, until another kind of message
 * starts.
 */
function createErrorFilter() {
  let isError = true;
  return (line: string) => {
    const text = stripVTControlCharacters(line);
    const kind = start.exec(text)?.[1];
    if (kind) isError = kind === "ERROR" || kind === "Bundling failed";
    // Leaves out the tools' own part of a stack trace.
    return (
      isError && text.trim() !== "" && !/^\s+at .*(?:node_modules|<anonymous>|node:)/.test(text)
    );
  };
}
