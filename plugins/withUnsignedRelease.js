const { withAppBuildGradle } = require("expo/config-plugins");

const ofRelease = /(\brelease \{[^}]*?)\n *signingConfig signingConfigs\.debug/;
const everyUse = /signingConfig signingConfigs\.debug/g;

/**
 * The template signs releases with a key that everybody has: anyone could hand out an update that
 * takes over the app and the logins that it keeps. Without that line a release stays unsigned until
 * the partner signs it.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (config) => {
    const contents = config.modResults.contents.replace(ofRelease, "$1");
    // Debug builds alone may use it.
    const isSafe = (contents.match(everyUse) ?? []).length <= 1;
    if (!isSafe) throw new Error("Releases would be signed with a key that everybody has.");
    config.modResults.contents = contents;
    return config;
  });
