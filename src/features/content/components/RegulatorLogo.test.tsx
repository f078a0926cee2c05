/*
 * Renders RegulatorLogo with three footer logos and checks that the one on the regulator's host is
 * shown and opened.
 */
import { cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { casinoValues } from "@/core/brand/casinoValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { HttpClient } from "@/core/http/HttpClient";
import * as browser from "@/core/platform/openExternalUrl";
import { renderWith } from "~tests/renderWith";
import { RegulatorLogo } from "./RegulatorLogo";

afterEach(() => {
  cleanup();
  // Also gives `regulatorHost` its own getter back.
  vi.restoreAllMocks();
});

test("of all the site's logos, the regulator's stands beside a game and leads to the licence", () => {
  const open = vi.spyOn(browser, "openExternalUrl").mockReturnValue(undefined as never);
  vi.spyOn(casinoValues, "regulatorHost", "get").mockReturnValue("regulator.test");
  // The second host only begins with the regulator's name and belongs to club.test. The third is a
  // real subdomain.
  const links = [
    "https://club.test",
    "https://regulator.test.club.test",
    "https://www.regulator.test/4",
  ];
  // Type and picture are the same for all three, so the link alone decides.
  const licences = links.map((href) => ({ type: "image", config: { src: "/a.png", href } }));
  setSiteConfigJson({ partner: { licences } });
  renderWith([new CmsSettingsService(new HttpClient([]))], <RegulatorLogo />);
  // `getByRole` throws if there is more than one link, which proves that the other logos aren't
  // rendered.
  fireEvent.click(screen.getByRole("link"));
  expect(open.mock.calls).toEqual([["https://www.regulator.test/4"]]);
});
