import { hasCasino } from "@/core/config/hasCasino";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { requireLogin } from "@/core/navigation/requireLogin";
import { linkPlace } from "./linkTargets";
import { showUnavailableToast } from "./showUnavailableToast";

/** Opens a casino game that a link names by its id in the catalogue. */
export function openCatalogGame(catalogId: string, title?: string) {
  if (catalogId.trim() === "") return;
  const game = { catalogId, title, place: linkPlace };
  const open = () => (hasCasino() ? openCasinoGame(game) : showUnavailableToast());
  requireLogin(open, linkPlace);
}
