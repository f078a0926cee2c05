/*
 * Pages through the catalogue's games of the popular category: the loader handed to the base class
 * turns each page number into a URL and passes the category as query.
 */
import { casinoValues } from "@/core/brand/casinoValues";
import { cmsPageUrl } from "@/core/content/cmsUrls";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

/** The casino's most popular games. */
export class PopularCasinoGames extends CasinoGamePages {
  constructor(catalog: CasinoCatalog) {
    super((page, signal) => {
      const query = { category: casinoValues.popularCategory };
      return catalog.fetchPage(cmsPageUrl(page), query, signal);
    });
  }
}
