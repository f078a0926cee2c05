const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// Release bundles carry these settings' values, but the cache doesn't notice a new value by itself.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith("EXPO_PUBLIC_"))
    .sort(),
);

// A module runs when something first needs it, not when the app starts.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const options = await getTransformOptions(...given);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
