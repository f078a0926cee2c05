import { vi } from "vitest";
import config from "../../sandbox/appConfig.json";

/**
 * Mocks a network in which the site's configuration loads, but the backend can't be reached. Undo it
 * with `vi.unstubAllGlobals`.
 */
export function stubNetwork() {
  const site = { code: "successful", response: { config } };
  vi.stubGlobal("fetch", async () => Response.json(site));
  vi.stubGlobal("WebSocket", ClosedSocket);
}

class ClosedSocket {
  onclose?: () => void;

  constructor() {
    queueMicrotask(() => this.onclose?.());
  }

  close() {}
}
