import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { EachWayTerms, ManualEachWayTerms } from "@/core/sport/MarketModel";

/** The partner's own terms, where it pays for more places than usual. */
export const eachWayTerms = ({ manualTerms }: EachWayTerms): ManualEachWayTerms | undefined =>
  manualTerms?.find(({ partnerId }) => partnerId === siteConfig().partner.id);

/** "Each way: 1/5 odds 3 places", or nothing where that isn't known. */
export function placesText(
  terms: EachWayTerms,
  title = translate("RACING.UPCOMING_RACES.EACH_WAY.TITLE"),
): string {
  const { factor, place } = eachWayTerms(terms) ?? terms;
  if (factor === undefined || place === undefined) return "";
  if (factor === 1 && place === 1)
    return translate("RACING.UPCOMING_RACES.EACH_WAY.WIN_ONLY.TITLE");
  const odds = translate("RACING.UPCOMING_RACES.ODDS.TITLE");
  return `${title}: 1/${factor} ${odds} ${place} ${translate("RACING.UPCOMING_RACES.PLACES.TITLE")}`;
}

/** The same with a word on extra places, where there are some. */
export function eachWayTermsText(terms: EachWayTerms, isFull = false): string {
  const text = placesText(
    terms,
    translate(
      isFull ? "RACING.UPCOMING_RACES.EACH_WAY_FULL.TITLE" : "RACING.UPCOMING_RACES.EACH_WAY.TITLE",
    ),
  );
  return text && eachWayTerms(terms)
    ? `${translate("RACING.UPCOMING_RACES.EXTRA_PLACES.TITLE")} | ${text}`
    : text;
}
