import { vi } from "vitest";
import { builtInConfig } from "@/core/config/builtInConfig";

/** The site's settings can be had, and the backend can't be reached. `vi.unstubAllGlobals` ends it. */
export function stubNetwork() {
  const site = { code: "successful", response: { config: builtInConfig } };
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
