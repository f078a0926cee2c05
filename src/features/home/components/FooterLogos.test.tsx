/*
 * Renders the footer's logos and looks for them as a screen reader would, by role and name.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { HttpClient } from "@/core/http/HttpClient";
import { renderWith } from "~tests/renderWith";
import { FooterLogos } from "./FooterLogos";

test("every logo that leads somewhere has a name", () => {
  const logo = (type: string, src: string, href?: string) => ({ type, config: { src, href } });
  const licences = [
    logo("custom", "/a.png", "https://www.club.test/shop"),
    logo("custom", "/b.png", "/promotions/7"),
    logo("text", "Northgate", "https://northgate.test"),
    logo("custom", "/c.png"),
  ];
  setSiteConfigJson({ partner: { licences } });
  const settings = new CmsSettingsService(new HttpClient([]));
  renderWith([settings], <FooterLogos arePayments={false} label="Partners" />);
  for (const name of ["club.test", "Partners", "Northgate"]) screen.getByRole("link", { name });
  // The loop above wouldn't notice if the logo without an address became a link too.
  expect(screen.getAllByRole("link")).toHaveLength(3);
});
