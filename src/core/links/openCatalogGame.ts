import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { linkPlace } from "./linkTargets";

/** Opens a casino game that a link names by its id in the catalogue. */
export function openCatalogGame(catalogId: string, title?: string) {
  if (catalogId.trim() === "") return;
  const game = { catalogId, title, place: linkPlace };
  requireLogin(() => openPage("CasinoGamePage", game), linkPlace);
}
