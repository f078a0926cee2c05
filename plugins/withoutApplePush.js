const { withEntitlementsPlist } = require("expo/config-plugins");

/** Apple lets only paying members sign an app that may get push messages. */
module.exports = (config) =>
  withEntitlementsPlist(config, (config) => {
    delete config.modResults["aps-environment"];
    return config;
  });
