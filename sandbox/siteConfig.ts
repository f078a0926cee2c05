import bundledDocument from "../assets/config/config_1.0.0.json";
import type { JsonMap } from "../src/core/backend/protocol";

const bundledHost = "localhost:4100";

/** The configuration that the app carries, with the sandbox's own addresses as the client reached it. */
export function siteConfig(host: string): JsonMap {
  return JSON.parse(JSON.stringify(bundledDocument).replaceAll(bundledHost, host));
}
