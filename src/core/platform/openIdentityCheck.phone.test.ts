import { expect, jest, test } from "@jest/globals";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { openIdentityCheck } from "./openIdentityCheck";

test("the vendor's library gets token and language, tells how it goes, and gets a new token", async () => {
  jest.spyOn(console, "log").mockReturnValue();
  let finish: (result: object) => void = () => undefined;
  const library = {
    addListener: jest.fn(),
    removeListeners: jest.fn(),
    dismiss: jest.fn(),
    updateAccessToken: jest.fn(),
    launch: jest.fn(
      () =>
        new Promise((resolve) => {
          finish = resolve;
        }),
    ),
  };
  NativeModules.SNSMobileSDKModule = library;
  const told: string[] = [];
  const tokens = ["second", undefined];
  const check = openIdentityCheck({
    token: "first",
    language: "de",
    renewToken: async () => tokens.shift(),
    onStatus: (status) => told.push(status),
  });
  expect(library.launch.mock.lastCall?.slice(1 as never, 3 as never)).toEqual(["first", "de"]);

  DeviceEventEmitter.emit("onStatusChanged", { prevStatus: "Initial", newStatus: "Pending" });
  expect(told).toEqual(["Pending"]);
  for (const token of ["second", null]) {
    DeviceEventEmitter.emit("onTokenExpired");
    await new Promise(process.nextTick);
    expect(library.updateAccessToken).toHaveBeenLastCalledWith(token);
  }
  check.dismiss();
  expect(library.dismiss).toHaveBeenCalled();
  finish({ success: true, status: "Approved" });
  expect(await check.result).toEqual({ isSuccess: true, status: "Approved" });
});
