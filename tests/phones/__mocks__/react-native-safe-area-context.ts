import { jest } from "@jest/globals";

// The library's own mock, for a screen without a notch.
module.exports = jest.requireActual<{ default: object }>(
  "react-native-safe-area-context/jest/mock",
).default;
