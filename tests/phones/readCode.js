const { createHash } = require("node:crypto");
const { readFileSync } = require("node:fs");
const { createTransformer } = require("babel-jest").default;
const esbuild = require("esbuild");

const ownText = readFileSync(__filename);

/**
 * Only these files need Babel: React Native's Flow code, specifications of native views, and tests,
 * whose `jest.mock` must be hoisted above their imports. For all others esbuild is ten times as fast.
 */
const needsBabel = (text, file) =>
  /\/node_modules\/(?:@react-native\/|react-native\/)|\.phone\.test\./.test(file) ||
  /@flow|codegenNativeComponent/.test(text);

/** The transformer for the test runner. */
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
        // The test runner can't do dynamic imports, by which pages load.
        supported: { "dynamic-import": false },
      });
      // Makes exports configurable, so that tests can spy on them.
      return {
        code: code.replace("enumerable: true }", "enumerable: true, configurable: true }"),
        map,
      };
    },
  };
};
