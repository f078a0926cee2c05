import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { EachWayTerms, ManualEachWayTerms } from "@/core/sport/MarketModel";

/** The partner's own terms, where it pays for more places than usual. */
export const eachWayTerms = ({ manualTerms }: EachWayTerms): ManualEachWayTerms | undefined =>
  manualTerms?.find(({ partnerId }) => partnerId === siteConfig().partner.id);

const say = (key: string) => translate(`RACING.UPCOMING_RACES.${key}.TITLE`);

/** "Each way: 1/5 odds 3 places", or nothing where that isn't known. */
export function placesText(terms: EachWayTerms, title = say("EACH_WAY")): string {
  const { factor, place } = eachWayTerms(terms) ?? terms;
  if (factor === undefined || place === undefined) return "";
  if (factor === 1 && place === 1) return say("EACH_WAY.WIN_ONLY");
  return `${title}: 1/${factor} ${say("ODDS")} ${place} ${say("PLACES")}`;
}

/** The same with a word on extra places, where there are some. */
export function eachWayTermsText(terms: EachWayTerms, isFull = false): string {
  const text = placesText(terms, say(isFull ? "EACH_WAY_FULL" : "EACH_WAY"));
  return text && eachWayTerms(terms) ? `${say("EXTRA_PLACES")} | ${text}` : text;
}
