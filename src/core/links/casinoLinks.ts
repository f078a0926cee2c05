import { openCasinoSlotsCategoryTab, openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import { openCatalogGame } from "./openCatalogGame";
import { openGamesLink } from "./openGamesLink";
import { openProviderGames } from "./openProviderGames";
import { type AppLink, idsIn, readId } from "./readAppLink";

/** A game, the games of a provider, or a category; without any, the casino. */
export function openCasinoLink(link: AppLink) {
  const { query } = link;
  const gameId = query.get("game") ?? idsIn(link).at(-1);
  if (gameId !== undefined) return openCatalogGame(`${gameId}`);
  const category = readCategory(link);
  const openLobby = () =>
    category === undefined ? openCasinoSlotsTab() : openCasinoSlotsCategoryTab(category);
  openProviderGames("slots", query.get("provider"), openLobby);
}

/** One number names a category of the lobby. A second one names a game there. */
export function openSlotsLink(link: AppLink) {
  if (link.text.includes("openGames")) return openGamesLink(link);
  const ids = idsIn(link);
  if (ids.length > 1) return openCatalogGame(`${ids.at(-1)}`);
  openProviderGames("slots", link.query.get("provider"), () =>
    openCasinoSlotsCategoryTab(ids[0] ?? readCategory(link) ?? 0),
  );
}

const readCategory = ({ query }: AppLink) => readId(query.get("category") ?? "");
