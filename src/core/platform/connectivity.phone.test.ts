/*
 * Subscribes twice through the actual library, with only its native module faked, then emits the
 * native event and expects both listeners to hear it.
 */
import { expect, jest, test } from "@jest/globals";
import { DeviceEventEmitter, NativeModules } from "react-native";

jest.mock("@react-native-community/netinfo", () =>
  jest.requireActual("@react-native-community/netinfo"),
);

test("a second listener doesn't remove the first", async () => {
  const online = { type: "wifi", isConnected: true, isInternetReachable: true };
  Object.assign(NativeModules.RNCNetInfo, { configure() {}, getCurrentState: async () => online });
  // Required only now, since an import at the top would load the library before the native methods
  // are faked.
  const { watchConnectivity } = require("./connectivity") as typeof import("./connectivity");
  const [first, second] = [jest.fn(), jest.fn()];
  const disposers = [watchConnectivity(first), watchConnectivity(second)];
  // Lets the first check finish, so that its `true` can't arrive after the offline event.
  await new Promise((resolve) => setTimeout(resolve, 5));
  const offline = { type: "none", isConnected: false, isInternetReachable: false };
  DeviceEventEmitter.emit("netInfo.networkStatusDidChange", offline);
  for (const dispose of disposers) dispose();
  expect([first, second].map((told) => told.mock.lastCall)).toEqual([[false], [false]]);
});
