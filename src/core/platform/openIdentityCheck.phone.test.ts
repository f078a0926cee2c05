/*
 * Runs identity checks against a fake of the library's native module, with events and results sent
 * by hand. It covers the normal course, checks that never report a result, and the lock state
 * passed on to the native screens.
 */
import { expect, jest, test } from "@jest/globals";
import { AppState, DeviceEventEmitter, NativeModules } from "react-native";
import { appGate } from "@/core/navigation/appGate";
import { guardThirdPartyScreens } from "./guardThirdPartyScreens";
import { openIdentityCheck } from "./openIdentityCheck";

const mockScreens = { setLocked: jest.fn(), addListener: jest.fn(() => ({ remove: jest.fn() })) };
// Jest moves this call above the imports, so the getter puts off reading `mockScreens` until it
// has a value.
jest.mock("./thirdPartyScreens", () => ({
  get thirdPartyScreens() {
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

test("passes token and language to the library, reports the status, and renews the token", async () => {
  jest.spyOn(console, "log").mockReturnValue();
  // Keeps the launch pending until the test calls `finish`, so that events can arrive while the
  // check runs.
  let finish: (result: object) => void = () => undefined;
  library.launch.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const told: string[] = [];
  // The second renewal yields `undefined`, which must reach the library as null.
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
    // The renewal is asynchronous: the new token reaches the library only after its promises have
    // settled.
    await new Promise(process.nextTick);
    expect(library.updateAccessToken).toHaveBeenLastCalledWith(token);
  }
  check.dismiss();
  expect(library.dismiss).toHaveBeenCalled();
  // Dismissing started the wait of 5000 ms, but this result comes first and wins the race.
  finish({ success: true, status: "Approved" });
  expect(await check.result).toEqual({ isSuccess: true, status: "Approved" });
});

/** The listener last passed to a function such as `addListener`. */
const listenerOf = (add: unknown) =>
  (add as jest.Mock).mock.lastCall?.[1] as (state?: string) => void;

// The last column counts calls of the library's `dismiss`: absence closes the screens through it,
// while on "active" they are gone already and only the wait starts.
test.each<[string, () => void, number]>([
  ["the player of a locked app stays away", () => listenerOf(mockScreens.addListener)(), 1],
  ["Android closes it", () => listenerOf(AppState.addEventListener)("active"), 0],
])(
  "a check ends when %s, though the library reports nothing, and the next one opens",
  async (_why, close, dismissals) => {
    const options = { token: "", language: "de", renewToken: async () => "", onStatus: jest.fn() };
    // This launch never settles, so only the timeout can end the check.
    library.launch.mockReturnValueOnce(new Promise(() => {}));
    const { result } = openIdentityCheck(options);
    // Must come before `close`, which starts the timer that `runAllTimers` then fires.
    jest.useFakeTimers();
    close();
    expect(library.dismiss).toHaveBeenCalledTimes(dismissals);
    jest.runAllTimers();
    jest.useRealTimers();
    expect(await result).toEqual({ isSuccess: true, status: "Initial" });

    // The timeout has reset the library, which would otherwise refuse this second check.
    library.launch.mockResolvedValueOnce({ success: true, status: "Approved" });
    const next = await openIdentityCheck(options).result;
    expect(next).toEqual({ isSuccess: true, status: "Approved" });
  },
);

// The guard tells the current state at once, hence the first false. It adds its listener to the
// gate only once, however many checks ran before, so locking is told a single time.
test("tells the native module when the app is locked", () => {
  guardThirdPartyScreens();
  appGate.set("lock", true);
  expect(mockScreens.setLocked.mock.calls).toEqual([[false], [true]]);
});
