import type { Connection } from "../../sandbox/Connection";
import { fetchFrom } from "../../sandbox/fetchFrom";
import type { World } from "../../sandbox/World";

/** A WebSocket with the methods that the app uses, connected to a world in the same process. */
function socketsOf(world: World) {
  return class PhoneSocket {
    static readonly CONNECTING = 0;
    static readonly OPEN = 1;
    static readonly CLOSED = 3;
    readyState: number = PhoneSocket.CONNECTING;
    onopen?: () => void;
    onmessage?: (event: { readonly data: string }) => void;
    onclose?: () => void;
    private readonly line: Connection | undefined;

    constructor(readonly url: string) {
      this.line = world.openSocket(url);
      if (this.line) {
        this.line.onMessage = (data) => this.onmessage?.({ data });
        this.line.onClose = () => this.end();
      }
      setTimeout(() => (this.line?.isOpen ? this.open() : this.end()));
    }

    send(text: string) {
      this.line?.send(text);
    }

    close() {
      this.line?.close();
    }

    private open() {
      this.readyState = PhoneSocket.OPEN;
      this.onopen?.();
    }

    private end() {
      if (this.readyState === PhoneSocket.CLOSED) return;
      this.readyState = PhoneSocket.CLOSED;
      this.onclose?.();
    }
  };
}

/** A network in which every address leads to this sandbox. */
export const networkOf = (world: World) => ({
  fetch: fetchFrom(world),
  WebSocket: socketsOf(world),
});

/** Replaces the phone's global `fetch` and `WebSocket`. */
export function connectPhone(world: World) {
  Object.assign(globalThis, networkOf(world));
}
