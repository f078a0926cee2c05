import { openPromotionDetailsPage, openPromotionsPage } from "@/core/navigation/pageOpeners";
import { type AppLink, idsIn, readId } from "./readAppLink";

/** The promotions of a section. */
export function openPromotionsLink({ query }: AppLink) {
  const section = query.get("slug");
  if (section !== null) openPromotionsPage(section);
}

/** One promotion, or those of the section that the path names. */
export function openPromotionFromLink(link: AppLink) {
  const { query, segments } = link;
  const news = query.get("news");
  const id = idsIn(link).at(-1) ?? readId(news ?? "");
  if (id !== undefined) return openPromotionDetailsPage(id);
  if (news !== null) return;
  const section = segments.findLast((_, index) => segments[index - 1]?.includes("promotions"));
  openPromotionsPage(section === "all" ? undefined : section);
}
