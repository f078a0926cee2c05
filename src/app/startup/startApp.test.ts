/*
 * Runs a whole start in which each `fetch` is rejected, then checks that a reconnect answer on the
 * socket leads to one more fetch of the remote config.
 */
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { reconnectAnswer } from "@/core/backend/syntheticAnswers";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { remoteConfig } from "@/core/platform/RemoteConfig";
import { startApp } from "./startApp";

test("what the operator changed while the phone had no connection arrives with the next", async () => {
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("offline")));
  const fetchAndActivate = vi.spyOn(remoteConfig, "fetchAndActivate");
  const starting = startApp();
  await vi.runAllTimersAsync();
  const services = await starting;
  // The start may have used the spy too, so its calls are dropped: the 1 below counts the
  // reconnect alone.
  fetchAndActivate.mockClear();
  services.get(CorvexSocket).answers.emit(reconnectAnswer());
  expect(fetchAndActivate).toHaveBeenCalledTimes(1);
  services.get(LanguageSystem).dispose();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
