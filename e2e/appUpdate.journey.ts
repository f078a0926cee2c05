/*
 * An update is offered here by changing the site's settings, first with a package that can't be
 * fetched and then with one that can. The first round shows that a failed download leaves the
 * player free to go on, the second that a minimum version takes this freedom away.
 */
import { expect } from "vitest";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { restart } from "./support/restart";

journey(
  "an old version starts, and gets the new one on the second try",
  async ({ page, world }) => {
    // The first start still finds no newer version.
    await tab(page, "Home").waitFor();
    const { origin } = new URL(page.url());
    // What is passed in `versions` joins or replaces the current one, so `{ min: "1.5" }` is sent
    // as current 2.0 and min 1.5.
    const offer = (versions: object, name: string) =>
      world.settings.site.change({
        versions: { current: "2.0", ...versions },
        platforms: { android: { update_url: `${origin}/packages/${name}.apk` } },
      });
    offer({}, "missing");
    await restart(page);
    await button(page, "Update").click();
    await text(page, "The update didn't arrive").waitFor();
    // A recommended update can be skipped, and stays available in the menu.
    await button(page, "Not now").click();
    await tab(page, "Home").waitFor();
    await button(page, "Menu").click();
    await button(page, "Update").click();
    await text(page, "Time to update").waitFor();

    offer({ min: "1.5" }, "newest");
    // Nothing that the first round left in `localStorage` may influence the second.
    await page.evaluate(() => localStorage.clear());
    await page.reload();
    await button(page, "Update").click();
    await button(page, "Install").click();
    await text(page, "The update is here").waitFor();
    expect(await button(page, "Not now").count()).toBe(0);
  },
);
