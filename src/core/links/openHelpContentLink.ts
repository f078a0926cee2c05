import { openWebPage } from "./openWebPage";
import { type AppLink, segmentAfter } from "./readAppLink";

/** Opens the help page that the link names. */
export function openHelpContentLink(link: AppLink) {
  const page = link.query.get("helpPageContent") || segmentAfter(link, "help");
  if (page) openWebPage(page);
}
