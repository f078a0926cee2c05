/*
 * Sends one POST request through a fresh world with a single fault added, then compares how often
 * the route ran and what the client heard. The two can differ: a fault on the way out leaves the
 * order handled although no answer arrives.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Fault } from "./Faults";
import { fetchFrom } from "./fetchFrom";
import { World } from "./World";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const path = "/shop/";

// A doubled request runs the route twice, yet the client gets the first answer, with a total of 1.
test.each<[Fault, number, unknown]>([
  [{ kind: "drop", way: "in", path }, 0, "nothing"],
  [{ kind: "break", path }, 0, "broken"],
  [{ kind: "refuse", path }, 0, 503],
  [{ kind: "break", moment: "during", path }, 1, "broken"],
  [{ kind: "drop", way: "out", path }, 1, "nothing"],
  [{ kind: "delay", way: "out", ms: 9000, path }, 1, "nothing"],
  [{ kind: "garble", way: "out", path }, 1, "garbled"],
  [{ kind: "double", way: "in", path }, 2, { total: 1 }],
  [{ kind: "drop" }, 1, { total: 1 }],
  [{ kind: "drop", path: "/elsewhere" }, 1, { total: 1 }],
])("with %o a request is handled %i times, and the client gets %o", async (fault, times, end) => {
  const world = new World();
  let total = 0;
  world.route("POST", "/shop/orders", ({ body }) => {
    total += Number(body);
    return { total };
  });
  world.faults.add(fault);
  // This stays if the promise never settles, as with a dropped message.
  let heard: unknown = "nothing";
  fetchFrom(world)("http://sandbox/shop/orders", { method: "POST", body: "1" })
    .then(async (response) => {
      heard = response.ok ? await response.json().catch(() => "garbled") : response.status;
    })
    .catch(() => {
      heard = "broken";
    });
  // Five seconds fall short of the 9000 ms delay, so that answer still counts as missing.
  await vi.advanceTimersByTimeAsync(5000);
  expect([total, heard]).toEqual([times, end]);
});
