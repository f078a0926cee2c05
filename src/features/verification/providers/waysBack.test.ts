/*
 * Checks that `findCheckEnd` recognises a way back by its host and path, and isn't misled by
 * addresses that merely contain or resemble one. KYCAID's way back depends on the site's
 * configuration, so the host is set before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import {
  findCheckEnd,
  idNowErrorRedirectUrl,
  idNowSuccessRedirectUrl,
  kycRedirectUrl,
} from "./waysBack";

const setSite = (android: string) => setSiteConfigJson({ partner: { base_url: { android } } });

beforeEach(() => setSite("brand.test"));

test.each([
  [idNowSuccessRedirectUrl, "done"],
  [idNowErrorRedirectUrl, "failed"],
  ["https://brand.test/?confirmationMessage=Your%20verification%20ended", "done"],
] as const)("only %s itself ends a check", (wayBack, end) => {
  const { href, host, search } = new URL(wayBack);
  for (const own of [href, `https://${host}`, `https://${host}/?state=7`, `https://${host}/#x`]) {
    expect(findCheckEnd(own), own).toBe(end);
  }
  // These carry the way back in a query, fragment, path or user name, extend its host, or differ
  // in scheme, port or path.
  const hostile = [
    `https://check.test/?next=${href}`,
    `https://check.test/?next=${encodeURIComponent(href)}`,
    `https://check.test/#${href}`,
    `https://check.test/${href}`,
    `https://check.test/${host}/${search}`,
    `https://${host}.check.test/`,
    `https://${host}@check.test/`,
    `https://check.test@${host}/`,
    `https://check.test\\@${host}/`,
    `https://check-${host}/`,
    `https://check.${host}/`,
    `https://${host}:8443/`,
    `https://${host}/privacy`,
    `http://${host}/`,
    `javascript://${host}/%0Aalert(1)`,
    `data:text/html,${href}`,
    `intent://${host}/#Intent;scheme=https;end`,
    `//${host}/`,
    host,
    "",
  ];
  expect(hostile.filter((address) => findCheckEnd(address))).toEqual([]);
});

test("without a site of the partner's, no page ends the form", () => {
  setSite("");
  expect([kycRedirectUrl(), findCheckEnd("https://brand.test/")]).toEqual(["", undefined]);
});
