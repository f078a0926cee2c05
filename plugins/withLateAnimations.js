const { AndroidConfig, withGradleProperties } = require("expo/config-plugins");

/** Otherwise, the library of animations is loaded at each start of the app. `startRive` does it later. */
module.exports = (config) =>
  withGradleProperties(config, (config) => {
    const name = "Rive_RiveRuntimeAndroidSkipSetup";
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(config.modResults, name, "true");
    return config;
  });
