import { transformAsync } from "@babel/core";
import { build } from "esbuild";

/** Bundles a benchmark with all its imports into one script. */
export async function bundle(path: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [path],
    bundle: true,
    write: false,
    format: "iife",
    mainFields: ["react-native", "module", "main"],
    // Uses the browser's variants of device modules: the engines here have no native ones.
    resolveExtensions: [".web.ts", ".ts", ".tsx", ".js", ".json"],
    alias: { "react-native": "react-native-web" },
    define: { __DEV__: "false", "process.env": "{}" },
  });
  return outputFiles[0]?.text ?? "";
}

/** Compiles the script for Hermes, which lacks classes and async functions. */
export async function lowerForHermes(script: string): Promise<string> {
  const lowered = await transformAsync(script, {
    configFile: false,
    presets: ["babel-preset-expo/build/configs/hermes-v0"],
  });
  return `${missingInHermes}\n${lowered?.code}`;
}

/** Globals that Hermes has on phones, but not on the command line. */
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
