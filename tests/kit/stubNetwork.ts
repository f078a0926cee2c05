import { vi } from "vitest";
import config from "../../sandbox/appConfig.json";

/** The site's settings can be had, and the backend can't be reached. `vi.unstubAllGlobals` ends it. */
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
