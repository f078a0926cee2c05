import { expect, jest, test } from "@jest/globals";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { appGate } from "@/core/navigation/appGate";
import { openIdentityCheck } from "./openIdentityCheck";

const mockScreens = { setLocked: jest.fn(), addListener: jest.fn(() => ({ remove: jest.fn() })) };
jest.mock("./othersScreens", () => ({
  get othersScreens() {
    return mockScreens;
  },
}));

const library = {
  addListener: jest.fn(),
  removeListeners: jest.fn(),
  dismiss: jest.fn(),
  updateAccessToken: jest.fn(),
  launch: jest.fn<(...options: unknown[]) => Promise<unknown>>(),
};
NativeModules.SNSMobileSDKModule = library;

test("the vendor's library gets token and language, tells how it goes, and gets a new token", async () => {
  jest.spyOn(console, "log").mockReturnValue();
  let finish: (result: object) => void = () => undefined;
  library.launch.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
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

test("who leaves a locked app leaves no papers over it, and can begin anew though the library falls silent", async () => {
  library.launch.mockReturnValue(new Promise(() => {}));
  const options = { token: "", language: "de", renewToken: async () => "", onStatus: jest.fn() };
  const { result } = openIdentityCheck(options);
  appGate.set("lock", true);
  expect(mockScreens.setLocked.mock.calls).toEqual([[false], [true]]);
  const [[event, onAbsence] = []] = mockScreens.addListener.mock.calls as unknown as [
    [string, () => void],
  ];
  jest.useFakeTimers();
  onAbsence?.();
  expect([event, library.dismiss.mock.calls.length]).toEqual(["onAbsence", 1]);
  jest.runAllTimers();
  jest.useRealTimers();
  expect(await result).toEqual({ isSuccess: true, status: "Initial" });
});
