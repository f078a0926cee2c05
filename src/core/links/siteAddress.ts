import { buildSettings } from "@/core/config/buildSettings";

/**
 * The address of a site, given its host and any path behind it. Only a developer's own machine,
 * which is the one with a port, does without encryption.
 */
export function siteAddress(hostAndPath: string): string {
  const isOwnMachine =
    buildSettings.environment === "dev" && /^[^/]+:\d+(?:\/|$)/.test(hostAndPath);
  return `${isOwnMachine ? "http" : "https"}://${hostAndPath}`;
}
