/*
 * Checks the order of choice for the first start: the phone's language, the site's default, then
 * the first language offered.
 */
import { expect, test } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { startLanguage } from "./startLanguage";

test.each([
  ["de_DE", "fr_FR", "de_DE"],
  ["it_IT", "fr_FR", "fr_FR"],
  ["it_IT", "es_ES", "de_DE"],
])("a phone in %s, a site in %s: the app starts in %s", (phone, usual, expected) => {
  // Neither it_IT nor es_ES is offered, so the last row gets de_DE.
  const languages = { de_DE: { enabled: true }, fr_FR: { enabled: true } };
  setSiteConfig(parseSiteConfig({ options: { languages, default_language: usual } }));
  expect(startLanguage(phone)).toBe(expected);
});
