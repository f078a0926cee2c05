/*
 * Checks that cached styles are reused while the language stays the same and made anew after it
 * changes.
 */
import { expect, test } from "vitest";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { textStyle } from "@/core/theme/typography";
import { createTextStyles } from "./createTextStyles";

test("a re-render after a change of language uses that language's font", () => {
  const styles = createTextStyles(() => ({ price: textStyle("price", 600) }));
  const { price } = styles();
  // Compares identity: an equal but new object would fail.
  expect(styles().price).toBe(price);
  setCurrentLanguageKey("ar_AE");
  expect([price.fontFamily, styles().price.fontFamily]).toEqual(["Geologica-600", undefined]);
});
