/*
 * Checks that a typed character equal to the caption's own split mark survives, both in the test
 * id and in the rendered text.
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoGamePages } from "../../catalog/CasinoGamePages";
import { SearchCaption } from "./SearchCaption";

class Pages extends ChangeNotifier {
  games = [1, 2];
  isComplete = true;
}

test("the whole caption is its test id, with the searched text as it was typed", () => {
  setTexts({ SEARCH: { CASINO_SEARCH: { SEARCH_DESCRIPTION: "{counter} games for “{text}”" } } });
  const games = new Pages() as unknown as CasinoGamePages;
  render(<SearchCaption found={{ text: "co|met", games }} isSearching={false} />);
  const caption = screen.getByTestId("SearchCasino_2 games for “co|met”");
  expect(caption.textContent).toBe("2 games for “co|met”");
});
