/*
 * Checks how faults change what a client gets back: each test opens a connection to a fresh world,
 * sends commands and compares the codes that arrive. Since `Connection` delivers through
 * `setTimeout`, nothing arrives until the fake timers advance, which the helper does after every
 * command.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Fault } from "./Faults";
import { World } from "./World";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function open(...faults: Fault[]) {
  const world = new World();
  for (const fault of faults) world.faults.add(fault);
  // Faults are in place by now, so one can refuse this connection. Closing is reported by a timer,
  // early enough for the handlers below.
  const connection = world.connect();
  const received: string[] = [];
  connection.onMessage = (text) => received.push(text);
  connection.onClose = () => received.push("closed");
  function send(command: string) {
    connection.send(JSON.stringify({ command, params: { site_id: 4 }, rid: command }));
    // Shorter than the 15 ms delay below: a late answer misses its own call and turns up in the
    // next, at 15 of 20 ms.
    vi.advanceTimersByTime(10);
    return received.splice(0).map((text) => {
      if (text === "closed") return text;
      try {
        return JSON.parse(text).code;
      } catch {
        return "garbled";
      }
    });
  }
  return { world, send };
}

test.each<[string, Fault, unknown[], unknown[]]>([
  ["drops", { kind: "drop", frames: 1 }, [], [0]],
  ["drops answers", { kind: "drop", way: "out", command: "request_session" }, [], []],
  ["is late with", { kind: "delay", way: "out", ms: 15, frames: 1 }, [], [0, 0]],
  ["doubles", { kind: "double", way: "out", frames: 1 }, [0, 0], [0]],
  ["garbles commands", { kind: "garble", way: "in", frames: 1 }, [1], [0]],
  ["garbles answers", { kind: "garble", way: "out", frames: 1 }, ["garbled"], [0]],
  ["refuses", { kind: "refuse", command: "request_session", code: 23, frames: 1 }, [23], [0]],
  ["breaks on", { kind: "break", command: "request_session" }, ["closed"], []],
  ["refuses connections for", { kind: "refuse_connections" }, ["closed"], []],
  ["leaves alone", { kind: "drop", command: "login" }, [0], [0]],
])("the world %s frames while the fault lasts", (_name, fault, first, second) => {
  const { send } = open(fault);
  expect(send("request_session")).toEqual(first);
  expect(send("request_session")).toEqual(second);
});

test.each<[Fault, number, unknown[]]>([
  [{ kind: "drop", way: "in" }, 0, []],
  [{ kind: "break", moment: "before", command: "pay" }, 0, ["closed"]],
  [{ kind: "break", moment: "during", command: "pay" }, 1, ["closed"]],
  [{ kind: "break", moment: "after", command: "pay" }, 1, [0, "closed"]],
  [{ kind: "drop", way: "out" }, 1, []],
  [{ kind: "double", way: "in" }, 2, [0, 0]],
])("with %o a command is carried out %i times and answered with %o", (fault, times, answers) => {
  const { world, send } = open();
  let done = 0;
  world.command("pay", () => ++done);
  // Sent before the fault exists, so that a fault without a command can't hit this frame.
  send("request_session");
  world.faults.add(fault);
  // `send` must come first in the array, as `done` is read after it.
  expect([send("pay"), done]).toEqual([answers, times]);
});

test("a fault expires, and a break without a command happens only once", () => {
  const { world, send } = open({ kind: "drop", seconds: 5 });
  expect(send("request_session")).toEqual([]);
  // `until` must exceed the clock, so at exactly 5 × 1000 ms the fault is over.
  world.advance(5000);
  expect(world.faults.list).toEqual([]);
  expect(send("request_session")).toEqual([0]);

  // Closes the open connections without being stored, so a new one stays open.
  world.faults.add({ kind: "break" });
  expect(send("request_session")).toEqual(["closed"]);
  expect(world.connect().isOpen).toBe(true);
});
