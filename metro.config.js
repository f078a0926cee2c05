const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { flagsFile, flagsPackage, writeFlags } = require("./plugins/flags");
const { idleServices } = require("./plugins/optionalServices");

const config = getDefaultConfig(__dirname);

// Release bundles carry these settings' values, but the cache doesn't notice a new value by itself.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith("EXPO_PUBLIC_"))
    .sort(),
);

config.resolver.assetExts.push("riv", "wasm");

config.transformerPath = require.resolve("./plugins/strictJson");

// A module runs when something first needs it, not when the app starts.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const options = await getTransformOptions(...given);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// Without a service, a phone does as the browser does, and the service's libraries stay out of the bundle.
const idleFiles = idleServices.flatMap(({ users }) =>
  users.map((user) => join(__dirname, `src/core/platform/${user}.ts`)),
);
const idleLibraries = idleServices.flatMap(({ libraries }) => libraries);
writeFlags();
// All of it is in the environment by now. As a module it would have the last word, over what tests set, too.
config.resolver.blockList = [config.resolver.blockList, /[\\/]\.env\.local$/].flat();
const { BUILT_IN_CONFIG } = process.env;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === flagsPackage) return { type: "sourceFile", filePath: flagsFile };
  if (idleLibraries.includes(name)) return { type: "empty" };
  // Tests bring a document of their own.
  if (BUILT_IN_CONFIG && name.includes("/assets/config/")) {
    return { type: "sourceFile", filePath: join(__dirname, BUILT_IN_CONFIG) };
  }
  const found = context.resolveRequest(context, name, platform);
  if (!idleFiles.includes(found.filePath)) return found;
  return { ...found, filePath: found.filePath.replace(/ts$/, "web.ts") };
};

module.exports = config;
