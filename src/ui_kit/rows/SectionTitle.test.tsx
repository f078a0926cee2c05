/*
 * Checks that the button of `SectionTitle` uses the casing rules of the current language: Turkish
 * turns "i" into "İ", and Greek capitals drop the accent, so "ό" becomes "Ο".
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setTexts } from "@/core/localization/translate";
import { SectionTitle } from "./SectionTitle";

test.each([
  ["tr_TR", "Hepsini gör", "HEPSİNİ GÖR"],
  ["el_GR", "Προβολή όλων", "ΠΡΟΒΟΛΗ ΟΛΩΝ"],
])("capitals are those of the player's language: %s", (language, text, capitals) => {
  // Language and texts must be set before rendering, which reads both.
  setCurrentLanguageKey(language);
  setTexts({ TOP: { VIEW_ALL_BUTTON: text } });
  render(<SectionTitle title="Games" onViewAll={() => undefined} />);
  expect(screen.getByRole("button").textContent).toBe(capitals);
});
