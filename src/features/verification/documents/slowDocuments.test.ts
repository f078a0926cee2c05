/*
 * Checks how long the socket waits for an answer when pictures are requested, on a slow connection
 * and on a dead one. Each test gets a fresh simulated backend, a real socket and a controller, and
 * adds faults to delay or drop messages. The fake clock moves to just before and just after the
 * expected moments, and a counter shows whether the socket has closed the session.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { channelTo } from "~tests/channelTo";
import { FakePlayer } from "~tests/FakePlayer";
import { World } from "../../../../sandbox/World";
import { VerificationController } from "../VerificationController";

let world: World;
let socket: CorvexSocket;
let verification: VerificationController;
let breaks: number;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  setSiteConfig(parseSiteConfig({ partner: { id: 4 } }));
  world = new World();
  world.command("get_images", () => [{ Id: 1, ImageData: "AAAA" }]);
  world.command("order", () => ({}));
  socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  breaks = 0;
  // Counting the closed sessions is how the tests notice a timeout.
  socket.watcher = { sessionChanged() {}, sessionClosed: () => breaks++ };
  verification = new VerificationController(socket, new FakePlayer(), () => false);
  socket.init();
  await pass(10);
});

afterEach(() => {
  verification.dispose();
  socket.dispose();
  vi.runOnlyPendingTimers();
});

test("on a slow connection, pictures get more time, and other requests wait behind them", async () => {
  const { list } = verification.documents;
  world.faults.add({ kind: "delay", way: "in", command: "get_images", ms: 100_000 });
  // The order is sent 20 seconds after the pictures were requested, so both are due at 100
  // seconds.
  world.faults.add({ kind: "delay", way: "in", command: "order", ms: 80_000, frames: 1 });
  const order = vi.fn();
  list.load();
  await pass(20_000);
  socket.request({ command: "order", rid: "ORDER" }, order);
  // Now at 99 seconds: nothing has arrived, yet the connection must still be up. Two seconds
  // later, both delays are over.
  await pass(79_000);
  expect([list.status, breaks]).toEqual(["loading", 0]);
  await pass(2000);
  expect([list.status, list.value.length, breaks]).toEqual(["loaded", 1, 0]);

  // Once the pictures have arrived, the usual timeout applies again.
  world.faults.add({ kind: "drop" });
  socket.request({ command: "order", rid: "ORDER" }, order);
  await pass(31_000);
  expect(breaks).toBe(1);
});

test("a dead connection times out as usual when pictures are requested", async () => {
  world.faults.add({ kind: "drop" });
  verification.documents.list.load();
  await pass(31_000);
  expect(breaks).toBe(1);
  // The app can't reconnect, so the request fails.
  await pass(15_000);
  expect(verification.documents.list.status).toBe("error");
});
