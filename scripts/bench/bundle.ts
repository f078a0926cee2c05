import { transformAsync } from "@babel/core";
import { build } from "esbuild";

/** A benchmark with all that it imports, as one plain script. */
export async function bundle(path: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [path],
    bundle: true,
    write: false,
    format: "iife",
    mainFields: ["react-native", "module", "main"],
    // Device facilities as browsers have them: the engines here have no phone around them.
    resolveExtensions: [".web.ts", ".ts", ".tsx", ".js", ".json"],
    alias: { "react-native": "react-native-web" },
    define: { __DEV__: "false", "process.env": "{}" },
  });
  return outputFiles[0]?.text ?? "";
}

/** The same script for an engine without classes, async functions and a console. */
export async function lowerForHermes(script: string): Promise<string> {
  const lowered = await transformAsync(script, {
    configFile: false,
    presets: ["babel-preset-expo/build/configs/hermes-v0"],
  });
  return `${missingInHermes}\n${lowered?.code}`;
}

/** Phones have these in their engine. */
const missingInHermes = `
var console = { log: print, warn: print, error: print };
function atob(text) {
  var letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
  var bytes = "";
  for (var index = 0, bits = 0, count = 0; index < text.length && text[index] !== "="; index += 1) {
    bits = ((bits << 6) | letters.indexOf(text[index])) & 0xffff;
    count += 6;
    if (count >= 8) bytes += String.fromCharCode((bits >> (count -= 8)) & 0xff);
  }
  return bytes;
}`;
