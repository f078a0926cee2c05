/*
 * Checks the watchers against a mocked Firebase library. Since the library loads asynchronously,
 * each test first waits for a result; two of them then take the registered callbacks from the
 * mocks' last calls and invoke them by hand. The ids of opened messages belong to the module and
 * not to a watcher, so they carry over from one watcher to the next.
 */
import { expect, jest, test } from "@jest/globals";
import * as firebase from "@react-native-firebase/messaging";
import { waitFor } from "@testing-library/react-native/pure";
import { Platform } from "react-native";
import { watchDeviceToken, watchPushMessages, watchPushToken } from "./pushMessages";

const { onMessage, onNotificationOpenedApp, onTokenRefresh } = jest.mocked(firebase);

const message = (messageId: string) =>
  ({
    messageId,
    notification: { title: "Goal", body: "1:0" },
    data: { href: "live/", nested: {} },
  }) as unknown as firebase.RemoteMessage;

/**
 * The nested object is gone, since only data values that are strings are passed on.
 */
const read = { title: "Goal", body: "1:0", data: { href: "live/" } };

test("reports the push token once, and again when it changes, until disposed", async () => {
  const tokens: string[] = [];
  const dispose = watchPushToken((token) => tokens.push(token));
  await waitFor(() => expect(tokens).toEqual(["push-token"]));
  const [, refresh] = onTokenRefresh.mock.lastCall!;
  // Equals the token already reported, so it's dropped.
  refresh("push-token");
  refresh("new");
  dispose();
  // The mock can still call the handler after disposal; isOver() is what silences it.
  refresh("late");
  expect(tokens).toEqual(["push-token", "new"]);
});

test("on iPhones, the device token is Apple's", async () => {
  const tokens: string[] = [];
  watchDeviceToken((token) => tokens.push(token));
  const token = Platform.OS === "ios" ? "a991e7" : "push-token";
  await waitFor(() => expect(tokens).toEqual([token]));
});

test("reports each message once: with the app open, in the background or closed", async () => {
  jest.mocked(firebase.getInitialNotification).mockResolvedValueOnce(message("closed"));
  const told: unknown[] = [];
  const listener = {
    onArrived: (message: object) => told.push(["arrived", message]),
    onOpened: (message: object) => told.push(["opened", message]),
  };
  watchPushMessages(listener);
  await waitFor(() => expect(told).toEqual([["opened", read]]));

  const [, arrive] = onMessage.mock.lastCall!;
  const [, open] = onNotificationOpenedApp.mock.lastCall!;
  arrive(message("open"));
  open(message("background"));
  // The library returns the same message again on the next call.
  jest.mocked(firebase.getInitialNotification).mockResolvedValueOnce(message("background"));
  watchPushMessages(listener);
  // By now the second watcher has subscribed too. Its initial message has the id "background",
  // which is already known, so it isn't told again.
  await waitFor(() => expect(onMessage).toHaveBeenCalledTimes(2));
  expect(told.slice(1)).toEqual([
    ["arrived", read],
    ["opened", read],
  ]);
});
