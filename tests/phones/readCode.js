const { createHash } = require("node:crypto");
const { readFileSync } = require("node:fs");
const { createTransformer } = require("babel-jest").default;
const esbuild = require("esbuild");

const ownText = readFileSync(__filename);

/**
 * React Native's own language, the descriptions of native views that it turns into code, and tests,
 * whose `jest.mock` has to come before their imports. For all else esbuild takes a tenth of the time.
 */
const needsBabel = (text, file) =>
  /\/node_modules\/(?:@react-native\/|react-native\/)|\.phone\.test\./.test(file) ||
  /@flow|codegenNativeComponent/.test(text);

/** Turns source files into what the test runner runs. */
module.exports.createTransformer = ({ platform }) => {
  const babel = createTransformer({
    caller: { name: "metro", bundler: "metro", platform },
    configFile: false,
    presets: ["babel-preset-expo"],
    plugins: ["dynamic-import-node"],
  });
  return {
    getCacheKey(text, file, options) {
      if (needsBabel(text, file)) return babel.getCacheKey(text, file, options);
      const parts = [text, file, platform, ownText, esbuild.version];
      return parts.reduce((hash, part) => hash.update(part), createHash("sha1")).digest("hex");
    },
    process(text, file, options) {
      if (needsBabel(text, file)) return babel.process(text, file, options);
      const { code, map } = esbuild.transformSync(text, {
        sourcefile: file,
        loader: file.endsWith(".ts") ? "ts" : "tsx",
        format: "cjs",
        target: "node20",
        jsx: "automatic",
        sourcemap: "external",
        define: { "process.env.EXPO_OS": `"${platform}"` },
        // Pages load when they are first opened, by an import that the test runner can't do.
        supported: { "dynamic-import": false },
      });
      // So that a test can spy on what a module exports.
      return {
        code: code.replace("enumerable: true }", "enumerable: true, configurable: true }"),
        map,
      };
    },
  };
};
