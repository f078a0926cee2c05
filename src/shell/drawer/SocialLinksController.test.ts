/*
 * Checks that a broken entry in the site's settings is dropped alone, without emptying the rest of
 * the menu.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { takeErrors } from "~tests/reportedErrors";
import { SocialLinksController } from "./SocialLinksController";

test("an entry that makes no sense costs the menu neither its other links nor the shared one", () => {
  const good = { image: "a.svg", url: "https://a.test" };
  // The number 7 stands where text is required, so only the second entry can be read.
  setSiteConfigJson({
    partner: { social_icons: [{ image: 7 }, good] },
    features: { share_app: { android: { enabled: true, link: "https://b.test" } } },
  });
  const links = new SocialLinksController();
  links.start();
  expect(links.socialLinks).toEqual([good]);
  expect(links.shareApp).toMatchObject({ enabled: true, link: "https://b.test" });
  // The dropped entry is still reported, exactly once.
  expect(takeErrors()).toHaveLength(1);
});
