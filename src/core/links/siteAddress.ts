import { buildSettings } from "@/core/config/buildSettings";

/**
 * Returns the URL for a host, with or without a path. Uses HTTPS, except for a host with a port in
 * development: that's a developer's own machine.
 */
export function siteAddress(hostAndPath: string): string {
  const isOwnMachine =
    buildSettings.environment === "dev" && /^[^/]+:\d+(?:\/|$)/.test(hostAndPath);
  return `${isOwnMachine ? "http" : "https"}://${hostAndPath}`;
}
