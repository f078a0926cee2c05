/*
 * Builds the address of the statistics page from build settings, the brand's edition and the
 * current language, and opens it in the app's web page.
 */
import { frameValues } from "@/core/brand/frameValues";
import { buildSettings } from "@/core/config/buildSettings";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** The address of the partner's page with all teams' statistics. It opens with football. */
export function statisticsUrl(): string {
  const { url, password, key } = buildSettings.statistics;
  const language = languageCodeFor("short");
  const path =
    `/${frameValues.statisticsEdition}/langId=${language}/pwd=${password}/key=${key}/sportId=1/tId=null` as const;
  // An address in the build settings wins. Otherwise `partnerUrl` supplies one, and if it has
  // none, the result is an empty string.
  return url ? url + path : (partnerUrl(path, "statistics")?.href ?? "");
}

export const openStatistics = () =>
  openPage("AppWebPage", { title: translate("STATISTIC.TITLE"), url: statisticsUrl() });
