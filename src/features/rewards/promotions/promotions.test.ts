/*
 * Tests the loading of promotions from the HTTP client up to the controllers, and the choice of
 * the category tab. `serve` sets the site's config and a client that gives one fixed answer, so it
 * has to run before a controller loads. `settle` then lets the answer arrive.
 */
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { findCategoryIndex } from "./findCategoryIndex";
import { PromotionDetailsController } from "./PromotionDetailsController";
import { PromotionListController } from "./PromotionListController";

/**
 * Stands in for the player's data. `change` leaves the revision at 0, so the controller filters
 * what it has instead of asking the CMS again.
 */
class Audience extends ChangeNotifier {
  player: { id: string; categoryId?: number } = { id: "" };
  revision = 0;

  change(categoryId: number) {
    this.player = { id: "7", categoryId };
    this.notify();
  }
}

/** Makes the CMS answer every request like this. */
function serve(status: number, data: unknown = {}) {
  setSiteConfigJson({
    cms: { url: { android: "https://cms.test" }, media_url: { android: "https://media.test" } },
    options: { hide_promotion_ids: ["3"] },
  });
  // Returned before any request is made, and filled as they go out.
  const asked: string[] = [];
  const answer = async ({ url }: { url: string }) => {
    asked.push(url);
    if (status >= 400) throw new HttpError("refused", status);
    return { status, data, url };
  };
  setAppHttpClient(new HttpClient([answer]));
  return asked;
}

/**
 * Runs the promises that are pending without moving the clock on.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

test("a category has what is meant for this player, and one broken entry doesn't cost the rest", async () => {
  // Entry 1 names no profile types and is for everybody, 2 is for the types 3 and 7, 3 is hidden
  // by the config, and the id of the last isn't a number.
  const asked = serve(200, {
    data: [
      { id: 1, opt_in: "A", src: "/a.png" },
      { id: 2, customProfileTypes: [3, 7] },
      { id: 3 },
      { id: "four" },
    ],
  });
  const audience = new Audience();
  const list = new PromotionListController(audience);
  list.start("a&b");
  await settle();
  // The "&" of the slug must arrive as "%26", or it would start another parameter.
  expect(asked[0]).toContain("/promotions/?use_webp=1&platform=1&category=a%26b");
  expect(list.promotions).toMatchObject([{ id: 1, optIn: "A", src: "https://media.test/a.png" }]);
  const ids = () => list.promotions.map(({ id }) => id);
  audience.change(7);
  expect(ids()).toEqual([1, 2]);
  audience.change(5);
  expect(ids()).toEqual([1]);
  list.dispose();
});

// Each row has the HTTP status, the body, the expected status of the resource and the expected id.
// A promotion that is over counts as loaded without a value; only the 500 is an error.
test.each([
  [200, { data: { id: 5 } }, "loaded", 5],
  [200, { code: 404, data: null }, "loaded", undefined],
  [404, {}, "loaded", undefined],
  [500, {}, "error", undefined],
])("an answer %s %j to the question for one promotion: %s", async (status, data, state, id) => {
  serve(status, data);
  const details = new PromotionDetailsController({});
  details.load(5);
  await settle();
  const { promotion } = details;
  expect([promotion.status, promotion.value?.id]).toEqual([state, id]);
  details.dispose();
});

// A key is compared with the slug in lower case and without spaces: "NEWplayers" finds "New
// Players", but "new players" keeps its space and finds nothing. A key that finds nothing gives 0,
// even if an index comes with it.
test.each([
  [{}, 0],
  [{ index: 1 }, 1],
  [{ index: 9 }, 0],
  [{ key: "NEWplayers" }, 1],
  [{ key: "new players" }, 0],
  [{ key: "gone", index: 1 }, 0],
])("of the categories, %j means the tab %i", (wish, index) => {
  const categories = ["sport", "New Players"].map((slug) => ({ slug, title: slug }));
  expect(findCategoryIndex(categories, wish)).toBe(index);
});
