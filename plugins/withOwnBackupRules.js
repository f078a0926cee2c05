const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

/** AppsFlyer's library brings rules for backups, too, and Android wants to know whose hold. */
module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    AndroidConfig.Manifest.ensureToolsAvailable(config.modResults);
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(config.modResults);
    application["tools:replace"] = "android:dataExtractionRules,android:fullBackupContent";
    return config;
  });
