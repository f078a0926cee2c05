/*
 * Builds the address of a game's statistics from a short language code and the game's id, and
 * opens it on a page within the app.
 */
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** The partner's page with the teams' results so far. */
export const statisticsPageUrl = (gameId: number): string =>
  partnerUrl(`/#/${languageCodeFor("short")}/external/page/redirect/${gameId}`, "statistics")
    ?.href ?? "";

/**
 * Title and address are looked up at each call.
 */
export const openGameStatistics = (gameId: number) =>
  openPage("AppWebPage", {
    title: translate("STATISTIC.TITLE"),
    url: statisticsPageUrl(gameId),
  });
