const { readFileSync } = require("node:fs");
const expo = require("@expo/metro-config/build/transform-worker/transform-worker");
const { transformSync } = require("esbuild");

/**
 * The bundler takes JSON in as it stands. After a missing comma, it would build an app whose page stays
 * white; with this, it names the file and the line.
 */
exports.transform = (config, root, file, data, options) => {
  if (file.endsWith(".json") && options.type !== "asset") checkJson(file, data.toString());
  return expo.transform(config, root, file, data, options);
};

/** What was built under other rules isn't taken from the cache. */
exports.getCacheKey = () => readFileSync(__filename, "utf8");

function checkJson(file, text) {
  try {
    JSON.parse(text);
  } catch {
    // Node.js doesn't always say where the fault is.
    transformSync(text, { loader: "json", sourcefile: file });
  }
}
