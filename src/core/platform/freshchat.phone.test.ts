/*
 * Puts a recording fake in the place of the native module and checks the order in which the real
 * library calls it.
 */
import { expect, jest, test } from "@jest/globals";
import { NativeModules } from "react-native";
import { findFreshchat, forgetFreshchat, startFreshchat } from "./freshchat";

// The first "reset" is the early logout, made up for right after "init". The function from
// findFreshchat calls startFreshchat again, which returns at once, so "init" appears a single
// time.
test("starts Freshchat once, opens its window, and resets the player", () => {
  const calls: unknown[] = [];
  const note = (name: string) => (value?: unknown) => void calls.push([name, value]);
  NativeModules.RNFreshchatSdk = {
    init: note("init"),
    showConversations: note("show"),
    resetUser: note("reset"),
    addListener: jest.fn(),
    removeListeners: jest.fn(),
    // Constants that the library reads on import.
    FilterType: {},
    NotificationImportance: {},
    NotificationPriority: {},
  };
  // The player logged out before the library was started.
  forgetFreshchat();
  const account = { appId: "1", appKey: "secret", domain: "chat.example" };
  // Finds the remembered logout, so it resets the player before any window opens.
  startFreshchat(account);
  findFreshchat()?.(account);
  forgetFreshchat();
  expect(calls).toEqual([
    ["init", expect.objectContaining({ ...account, cameraCaptureEnabled: false })],
    ["reset", undefined],
    ["show", undefined],
    ["reset", undefined],
  ]);
});
