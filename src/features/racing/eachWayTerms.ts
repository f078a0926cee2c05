import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { EachWayTerms, ManualEachWayTerms } from "@/core/sport/MarketModel";

/** The partner's own terms, where it pays for more places than usual. */
export const eachWayTerms = ({ manualTerms }: EachWayTerms): ManualEachWayTerms | undefined =>
  manualTerms?.find(({ partnerId }) => partnerId === siteConfig().partner.id);

/** "Each way: 1/5 odds 3 places", or nothing where that isn't known. */
export function eachWayTermsText(terms: EachWayTerms, isFull = false): string {
  const manual = eachWayTerms(terms);
  const { factor, place } = manual ?? terms;
  if (factor === undefined || place === undefined) return "";
  const say = (key: string) => translate(`RACING.UPCOMING_RACES.${key}.TITLE`);
  if (factor === 1 && place === 1) return say("EACH_WAY.WIN_ONLY");
  const title = say(isFull ? "EACH_WAY_FULL" : "EACH_WAY");
  const text = `${title}: 1/${factor} ${say("ODDS")} ${place} ${say("PLACES")}`;
  return manual ? `${say("EXTRA_PLACES")} | ${text}` : text;
}
