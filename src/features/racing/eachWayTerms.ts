import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { EachWayTerms, ManualEachWayTerms } from "@/core/sport/MarketModel";

/** The partner's own terms, in place of the usual ones. */
const eachWayTerms = ({ manualTerms }: EachWayTerms): ManualEachWayTerms | undefined =>
  manualTerms?.find(({ partnerId }) => partnerId === siteConfig().partner.id);

const paysWinnerOnly = ({ factor, place }: ManualEachWayTerms | EachWayTerms) =>
  factor === 1 && place === 1;

/** Whether the partner has terms of its own that pay for places. These count as extra places. */
export function hasExtraPlaces(terms: EachWayTerms): boolean {
  const own = eachWayTerms(terms);
  return own?.factor !== undefined && own.place !== undefined && !paysWinnerOnly(own);
}

/** "Each way: 1/5 odds 3 places"; empty if unknown. */
export function placesText(
  terms: EachWayTerms,
  title = translate("RACING.UPCOMING_RACES.EACH_WAY.TITLE"),
): string {
  const valid = eachWayTerms(terms) ?? terms;
  const { factor, place } = valid;
  if (factor === undefined || place === undefined) return "";
  if (paysWinnerOnly(valid)) return translate("RACING.UPCOMING_RACES.EACH_WAY.WIN_ONLY.TITLE");
  const odds = translate("RACING.UPCOMING_RACES.ODDS.TITLE");
  return `${title}: 1/${factor} ${odds} ${place} ${translate("RACING.UPCOMING_RACES.PLACES.TITLE")}`;
}

/** The result of `placesText`, after a note if there are extra places. */
export function eachWayTermsText(terms: EachWayTerms, isFull = false): string {
  const text = placesText(
    terms,
    translate(
      isFull ? "RACING.UPCOMING_RACES.EACH_WAY_FULL.TITLE" : "RACING.UPCOMING_RACES.EACH_WAY.TITLE",
    ),
  );
  return hasExtraPlaces(terms)
    ? `${translate("RACING.UPCOMING_RACES.EXTRA_PLACES.TITLE")} | ${text}`
    : text;
}
