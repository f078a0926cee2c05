import { handleAppLink } from "@/core/links/handleAppLink";
import { openPromotionDetailsPage } from "@/core/navigation/pageOpeners";

/** Opens the promotion that a web page's link names. Other links open as usual. */
export function openPromotionLink(link: string) {
  const id = findPromotionId(link);
  if (id === undefined) handleAppLink(link);
  else openPromotionDetailsPage(id);
}

function findPromotionId(link: string): number | undefined {
  if (!URL.canParse(link)) return undefined;
  const { pathname, searchParams } = new URL(link);
  const candidates = [...pathname.split("/").reverse(), searchParams.get("news") ?? ""];
  const id = Number(candidates.find((text) => /^\d+$/.test(text)));
  return Number.isSafeInteger(id) ? id : undefined;
}
