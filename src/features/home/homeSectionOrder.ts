import { homeValues } from "@/core/brand/homeValues";
import { type HomeSectionKey, homeSectionKeys } from "@/core/config/homeSections";
import { siteConfig } from "@/core/config/siteConfig";

/**
 * Editors can't place the last two sections, since they have no name: the last winners, and the licence
 * at the end.
 */
export type HomeSectionId = HomeSectionKey | "topWinningBets" | "licence";

const footers: readonly HomeSectionId[] = [
  "footerFirst",
  "partnersList",
  "paymentsList",
  "infoBannerFooter",
  "footer",
];

/** The sections of the home page from top to bottom. */
export function homeSectionOrder(): readonly HomeSectionId[] {
  const { top } = siteConfig().order;
  const order = (top.length > 0 ? top : homeSectionKeys).filter(
    (key) => key !== "recommendedMatches" || recommendsMatches(),
  );
  const firstFooter = order.findIndex((key) => footers.includes(key));
  const end = firstFooter < 0 ? order.length : firstFooter;
  return [...order.slice(0, end), "topWinningBets", ...order.slice(end), "licence"];
}

/** Only for the home page: others show recommended matches all the same. */
const recommendsMatches = () =>
  siteConfig().features.recommendedMatches && homeValues.recommendsMatches;
