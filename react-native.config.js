const { idleServices } = require("./plugins/optionalServices");

const nowhere = { platforms: { android: null, ios: null } };

/** Keeps what is of no use to this build out of the native projects. */
module.exports = {
  dependencies: Object.fromEntries(
    idleServices.flatMap(({ libraries }) => libraries).map((name) => [name, nowhere]),
  ),
};
