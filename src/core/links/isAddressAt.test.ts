/*
 * Checks which URLs `isAddressAt` accepts, mainly lookalikes: hosts in the wrong position,
 * credentials, other schemes and ports, and paths that only begin alike.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { buildSettings } from "@/core/config/buildSettings";
import { isAddressAt } from "./isAddressAt";

const places = ["www.example.com", "*.brand.test", "pay.test/wallet/", "http://local.test:80/api"];

test.each([
  ["https://www.example.com/any?path=1", true],
  ["HTTPS://WWW.EXAMPLE.COM:443", true],
  ["https://example.com/", false],
  ["https://www.example.com:8443/", false],
  ["https://www.example.com.evil.test/", false],
  ["https://www.example.com@evil.test/", false],
  ["https://evil.test\\@www.example.com/", false],
  ["https://evil.test/?next=https://www.example.com/", false],
  ["https://name@www.example.com/", false],
  ["http://www.example.com/", false],
  ["javascript://www.example.com/", false],
  ["https://brand.test/", true],
  ["https://games.brand.test/", true],
  ["https://games-brand.test/", false],
  ["https://pay.test/wallet", true],
  ["https://pay.test/wallet/info&status=success", true],
  ["https://pay.test/wallets", false],
  ["https://pay.test/wallet/../admin", false],
  ["http://local.test/api/1", true],
  ["https://local.test/api/1", false],
  ["www.example.com", false],
  ["", false],
])("%s lies at one of the places: %s", (address, isThere) => {
  expect(isAddressAt(address, places)).toBe(isThere);
});

// Cutting "*." off the second place leaves an empty host, too.
test("an empty place matches no address", () => {
  expect(isAddressAt("https://example.com/", ["", "*."])).toBe(false);
});

// A place without a scheme gets one that depends on the environment: the same host with port 4100
// needs http in dev and https in prod.
test.each([
  ["dev", "http://games.localhost:4100/", true],
  ["dev", "https://games.localhost:4100/", false],
  ["dev", "http://localhost/", false],
  ["prod", "http://games.localhost:4100/", false],
  ["prod", "https://games.localhost:4100/", true],
] as const)("in %s, %s is the site: %s", (environment, address, isThere) => {
  vi.spyOn(buildSettings, "environment", "get").mockReturnValue(environment);
  expect(isAddressAt(address, ["*.localhost:4100", "localhost"])).toBe(isThere);
});

// Otherwise the environment set by one row would stay for the next test.
beforeEach(() => void vi.restoreAllMocks());
