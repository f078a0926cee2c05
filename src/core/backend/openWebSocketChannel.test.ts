/*
 * Tests the channel against a fake socket that the test opens by hand, so that text can be sent
 * and the channel closed while it is still connecting. The fake replaces the global `WebSocket`,
 * and its static `socket` gives the tests access to the instance that the channel created.
 */
import { expect, test, vi } from "vitest";
import { buildSettings } from "@/core/config/buildSettings";
import { openWebSocketChannel } from "./openWebSocketChannel";

/** Like Android's `WebSocket`, which still opens after it was closed while connecting. */
class SlowSocket {
  /**
   * The channel compares `readyState` with these constants of the global class, so the fake needs
   * them too.
   */
  static readonly CONNECTING = 0;
  static readonly OPEN = 1;
  /** The latest instance. */
  static socket?: SlowSocket;
  readyState = SlowSocket.CONNECTING;
  readonly sent: string[] = [];
  onopen?: () => void;

  constructor() {
    SlowSocket.socket = this;
  }

  send(text: string) {
    this.sent.push(text);
  }

  close() {
    // Closing has no effect while connecting, so `open` can still follow. After that, the
    // channel's own `close` in `onopen` leads to 3, the standard's value for a closed socket.
    if (this.readyState === SlowSocket.OPEN) this.readyState = 3;
  }

  open() {
    this.readyState = SlowSocket.OPEN;
    this.onopen?.();
  }
}

test.each([
  [false, ["hello"], SlowSocket.OPEN],
  [true, [], 3],
])("closed early: %j, a socket that opens has sent %j", (isClosedEarly, sent, state) => {
  vi.stubGlobal("WebSocket", SlowSocket);
  const onClosed = vi.fn();
  const channel = openWebSocketChannel("ws://backend", { onMessage() {}, onClosed });
  channel.send("hello");
  if (isClosedEarly) channel.close();
  const { socket } = SlowSocket;
  socket?.open();
  expect([socket?.sent, socket?.readyState]).toEqual([sent, state]);
  expect(onClosed).toHaveBeenCalledTimes(isClosedEarly ? 1 : 0);
  vi.unstubAllGlobals();
});

test("an unencrypted connection fails, so that no password is sent over it", async () => {
  vi.stubGlobal("WebSocket", SlowSocket);
  // Clears the instance left by the test above, so that `undefined` proves that no socket was
  // created.
  SlowSocket.socket = undefined;
  vi.spyOn(buildSettings, "isForDevelopers", "get").mockReturnValue(false);
  const onClosed = vi.fn();
  for (const url of ["ws://backend", "http://backend"]) {
    openWebSocketChannel(url, { onMessage() {}, onClosed });
  }
  // The channel reports a refused URL in a microtask, not during the call, so the test must wait
  // for it before it counts.
  await Promise.resolve();
  expect([SlowSocket.socket, onClosed.mock.calls.length]).toEqual([undefined, 2]);
  openWebSocketChannel("wss://backend", { onMessage() {}, onClosed });
  expect(SlowSocket.socket).toBeDefined();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
