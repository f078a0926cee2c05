/*
 * Checks that fetched parameters survive a restart of the app, and when a fetch is made, shared or
 * skipped. Each test passes its own `fetchValues`, and another `RemoteConfig` on the same
 * preferences plays the next start.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { HttpError } from "@/core/http/HttpError";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { RemoteConfig } from "./RemoteConfig";

test("fetched values are cached for the next start", async () => {
  const { preferences } = new FakePhone();
  const start = () => new RemoteConfig(preferences, async () => ({ seen: "true" }));
  // Each object inherits `toString`, so the empty text for it shows that only a parameter's own
  // key counts.
  const read = (config: RemoteConfig) => ["seen", "toString"].map(config.readText, config);

  const first = start();
  expect(read(first)).toEqual(["", ""]);
  await first.fetchAndActivate();
  expect(read(start())).toEqual(["true", ""]);
  expect(start().readFlag("seen")).toBe(true);
});

test("doesn't report a fetch without a connection, and retries later", async () => {
  const fetchValues = vi.fn<() => Promise<JsonObject>>(async () => ({ seen: "yes" }));
  const config = new RemoteConfig(new FakePhone().preferences, fetchValues);
  fetchValues.mockRejectedValueOnce(new HttpError("not reached"));
  await config.fetchAndActivate();
  fetchValues.mockRejectedValueOnce(new HttpError("Forbidden", 403));
  await config.fetchAndActivate();
  expect(takeErrors()).toMatchObject([{ error: { status: 403 } }]);

  // Both calls share the third fetch. It needs no wait, since a failed fetch doesn't start the
  // interval of 60,000 ms; the successful one does, so the next call fetches nothing.
  await Promise.all([config.fetchAndActivate(), config.fetchAndActivate()]);
  expect(config.readText("seen")).toBe("yes");
  await config.fetchAndActivate();
  expect(fetchValues).toHaveBeenCalledTimes(3);
  vi.advanceTimersByTime(60_000);
  await config.fetchAndActivate();
  expect(fetchValues).toHaveBeenCalledTimes(4);
});
