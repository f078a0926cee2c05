/*
 * Runs `AuxiliarySocket` against a fake channel and fake time. `connect` starts a socket and keeps
 * each channel it opens in `opened` and each emitted answer in `heard`; `breakLast` closes the
 * newest channel as a lost connection would.
 */
import { expect, test, vi } from "vitest";
import { AuxiliarySocket, type Feed } from "./AuxiliarySocket";
import type { ChannelListener } from "./CorvexSocketChannel";
import type { Json } from "./protocol";

function connect(changes: Partial<Feed> = {}) {
  const opened: { listener: ChannelListener; sent: string[] }[] = [];
  const socket = new AuxiliarySocket(
    {
      name: "sample",
      readUrl: () => "ws://sample",
      reconnectMarker: { again: true },
      // A command without a `rid` gets no failure, so nothing is emitted for it.
      failureOf: ({ rid }) => (rid === undefined ? undefined : { ok: false, rid }),
      ...changes,
    },
    (_url, listener) => {
      const sent: string[] = [];
      opened.push({ listener, sent });
      return { send: (text) => sent.push(text), close() {} };
    },
  );
  const heard: Json[] = [];
  socket.answers.addListener((answer) => heard.push(answer));
  socket.start();
  return { socket, opened, heard, breakLast: () => opened.at(-1)?.listener.onClosed() };
}

test("every tenth reconnect waits three minutes longer; each is announced", () => {
  const { socket, opened, heard, breakLast } = connect();
  const waits: number[] = [];
  for (let i = 0; i < 11; i += 1) {
    breakLast();
    const before = { count: opened.length, time: Date.now() };
    // Moves time on by a second until a new channel opens. The tenth loss gives 3 + 180 = 183
    // seconds, then the count restarts and the eleventh takes 3 again.
    while (opened.length === before.count) vi.advanceTimersByTime(1000);
    waits.push((Date.now() - before.time) / 1000);
  }
  expect(waits).toEqual([3, 3, 3, 3, 3, 3, 3, 3, 3, 183, 3]);
  expect(heard).toHaveLength(11);
  socket.dispose();
});

test("a command waits for the connection, and fails after ten seconds without one", () => {
  const { socket, opened, heard, breakLast } = connect();
  breakLast();
  socket.send({ rid: "IN TIME" });
  // The channel is back after three seconds, and the command, which looks for one every second, is
  // sent by the fourth at the latest.
  vi.advanceTimersByTime(4000);
  expect(opened.at(-1)?.sent).toEqual(['{"rid":"IN TIME"}']);

  // With the loss above, these eight make nine. The next is the tenth and brings the long pause,
  // so no connection can come within the command's ten seconds.
  for (let i = 0; i < 8; i += 1) {
    breakLast();
    vi.advanceTimersByTime(3000);
  }
  heard.length = 0;
  breakLast();
  socket.send({ rid: "TOO LATE" });
  socket.send({ nameless: true });
  vi.advanceTimersByTime(10_000);
  expect(heard).toEqual([{ ok: false, rid: "TOO LATE" }]);
  socket.dispose();
});

test("a feed that is switched off never connects; one switched off later is back for the next player", () => {
  expect(connect({ readUrl: () => undefined }).opened).toEqual([]);
  let url: string | undefined = "ws://sample";
  const { socket, opened, breakLast, heard } = connect({ readUrl: () => url, failsAtOnce: true });
  url = undefined;
  breakLast();
  // The socket keeps its last URL while the feed is off, so the command isn't ignored but fails at
  // once.
  socket.send({ rid: "NOW" });
  expect(heard).toEqual([{ ok: false, rid: "NOW" }]);
  vi.advanceTimersByTime(60_000);
  expect(opened).toHaveLength(1);
  url = "ws://sample";
  // A feed that is off is checked again every three seconds, so one more interval is enough. This
  // counts as a reconnect, hence the marker.
  vi.advanceTimersByTime(3000);
  expect([opened.length, heard.at(-1)]).toEqual([2, { again: true }]);
  // Start-up runs again after the settings have changed the URL.
  url = "ws://moved";
  socket.start();
  vi.advanceTimersByTime(3000);
  // The socket already has the new URL, so this start does nothing and the count stays at three.
  socket.start();
  vi.advanceTimersByTime(3000);
  expect(opened).toHaveLength(3);
  socket.dispose();
});

test("a paused feed only connects when it's wanted again, and once, whatever the network does", () => {
  let url: string | undefined = "ws://sample";
  const { socket, opened, heard, breakLast } = connect({ readUrl: () => url });
  breakLast();
  socket.setPaused(true);
  // The feed is switched off for this player.
  url = undefined;
  // The timer set here fires during the pause: `connect` then opens nothing, sets no new timer and
  // keeps the old URL, which `setPaused(false)` needs to connect again.
  socket.reconnect();
  vi.advanceTimersByTime(60_000);
  expect([opened.length, heard]).toEqual([1, []]);
  url = "ws://sample";
  socket.reconnect();
  // Cancels the reconnect scheduled by the line before and connects at once. If that timer
  // survived, a second channel would open three seconds later.
  socket.setPaused(false);
  vi.advanceTimersByTime(60_000);
  expect([opened.length, heard]).toEqual([2, [{ again: true }]]);
  socket.dispose();
});
