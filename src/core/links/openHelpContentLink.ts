import { openWebPage } from "./openWebPage";
import { type AppLink, segmentAfter } from "./readAppLink";

/** A text of the help pages. */
export function openHelpContentLink(link: AppLink) {
  const page = link.query.get("helpPageContent") || segmentAfter(link, "help");
  if (page) openWebPage(page);
}
