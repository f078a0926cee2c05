/*
 * Opens links and checks which promotion's page each one leads to, if any.
 */
import { expect, test } from "vitest";
import { watchPages } from "~tests/watchPages";
import { openPromotionLink } from "./openPromotionLink";

// The last path segment of digits alone wins, so 12/34 gives 34. `news` counts only without such a
// segment, and twenty nines exceed the safe integers.
test.each<[link: string, promotionId: number | undefined]>([
  ["https://site.test/en/promotions/slots/1234", 1234],
  ["https://site.test/en/promotions/12/34/summer", 34],
  ["https://site.test/en/promotions/all?news=77", 77],
  ["https://site.test/en/promotions/3rd?news=x", undefined],
  ["https://site.test/en/promotions/99999999999999999999", undefined],
])("%s names promotion %s", (link, promotionId) => {
  const { opened } = watchPages();
  openPromotionLink(link);
  const details = opened.filter(({ name }) => name === "PromotionDetailsPage");
  const expected = promotionId === undefined ? [] : [{ promotionId }];
  expect(details.map((page) => page.arguments)).toEqual(expected);
});
