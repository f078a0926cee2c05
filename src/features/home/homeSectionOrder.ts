import { homeValues } from "@/core/brand/homeValues";
import { type HomeSectionKey, homeSectionKeys } from "@/core/config/homeSections";
import { siteConfig } from "@/core/config/siteConfig";

/** `topWinningBets` and `licence` have no name in the site's settings, so editors can't place them. */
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

/** Whether the home page shows recommended matches. Other pages ignore these switches. */
const recommendsMatches = () =>
  siteConfig().features.recommendedMatches && homeValues.recommendsMatches;
