const { AndroidConfig, withGradleProperties } = require("expo/config-plugins");

const properties = {
  // Otherwise, the library of animations is loaded at each start of the app. `startRive` does it later.
  Rive_RiveRuntimeAndroidSkipSetup: "true",
  // Its newer view is opaque, and works at each frame even after its animation has ended.
  USE_RIVE_LEGACY: "true",
};

/** How Android builds the library of animations. */
module.exports = (config) =>
  withGradleProperties(config, (config) => {
    for (const [name, value] of Object.entries(properties)) {
      AndroidConfig.BuildProperties.updateAndroidBuildProperty(config.modResults, name, value);
    }
    return config;
  });
