const { withPodfile } = require("expo/config-plugins");
const { withBuildProperties } = require("expo-build-properties");

/** Where the vendor's native libraries come from. The library itself tells nobody but its own project. */
module.exports = (config, { mavenRepository, podSources }) => {
  if (podSources.length > 0) {
    withPodfile(config, (config) => {
      const lines = podSources.map((source) => `source '${source}'\n`).join("");
      const { contents } = config.modResults;
      if (!contents.startsWith(lines)) config.modResults.contents = lines + contents;
      return config;
    });
  }
  if (!mavenRepository) return config;
  return withBuildProperties(config, { android: { extraMavenRepos: [mavenRepository] } });
};
