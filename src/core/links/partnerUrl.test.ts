/*
 * Checks the addresses built from a partner's configured domain: trimming, the scheme for hosts
 * with a port, IP addresses without a subdomain, and `undefined` for a domain that is empty or
 * holds more than a host.
 */
import { afterEach, expect, test, vi } from "vitest";
import { buildSettings } from "@/core/config/buildSettings";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "./partnerUrl";

afterEach(() => void vi.restoreAllMocks());

test.each([
  ["prod", " brand.test ", "https://games.brand.test/a?b=1"],
  ["prod", "localhost:4100", "https://games.localhost:4100/a?b=1"],
  ["dev", "localhost:4100", "http://games.localhost:4100/a?b=1"],
  ["dev", "192.168.1.20:4100", "http://192.168.1.20:4100/a?b=1"],
  ["dev", "brand.test", "https://games.brand.test/a?b=1"],
  ["prod", "", undefined],
  ["prod", "brand.test/path", undefined],
  ["prod", "user@brand.test", undefined],
] as const)("in %s, a game on %j is at %s", (environment, domain, address) => {
  vi.spyOn(buildSettings, "environment", "get").mockReturnValue(environment);
  setSiteConfig(parseSiteConfig({ partner: { base_url: { android: domain } } }));
  expect(partnerUrl("/a?b=1", "games")?.href).toBe(address);
});

test("a path can't lead to another host", () => {
  setSiteConfig(parseSiteConfig({ partner: { base_url: { android: "brand.test" } } }));
  expect(partnerUrl("//evil.test/a")?.host).toBe("brand.test");
});
