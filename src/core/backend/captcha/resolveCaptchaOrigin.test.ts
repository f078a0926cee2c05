import { expect, test } from "vitest";
import { captchaNavigationPolicy } from "./captchaNavigationPolicy";
import { resolveCaptchaOrigin } from "./resolveCaptchaOrigin";

test.each([
  ["example.com", "https://www.example.com/"],
  [" http://www.example.com:8443/path ", "https://www.example.com:8443/"],
  ["", undefined],
  ["https://", undefined],
  ["not a host", undefined],
])("challenges of %j run under %s", (baseUrl, origin) => {
  expect(resolveCaptchaOrigin(baseUrl)?.href).toBe(origin);
});

test.each([
  ["about:blank", true],
  ["https://www.example.com/anything", true],
  ["https://www.google.com/recaptcha/api2/anchor", true],
  ["http://www.google.com/recaptcha/api2/anchor", false],
  ["https://www.google.com@elsewhere.com/", false],
  ["https://policies.google.com/privacy", false],
  ["javascript:alert(1)", false],
  ["", false],
])("a challenge's page may go to %j: %s", (url, isAllowed) => {
  expect(captchaNavigationPolicy(url, new URL("https://www.example.com/"))).toBe(isAllowed);
});
