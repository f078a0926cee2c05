import { openCasinoLiveTab } from "@/core/navigation/mainTabOpeners";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openGamesChapterPage } from "@/core/navigation/pageOpeners";
import { openCatalogGame } from "./openCatalogGame";
import { openProviderGames } from "./openProviderGames";
import { type AppLink, idsIn } from "./readAppLink";

/** Opens a game or the games of a provider; without either, the "Games" section. */
export function openLiveDealerLink(link: AppLink) {
  const named = readGame(link);
  const provider = link.query.get("provider");
  const gameId = named || (provider === null && idsIn(link).at(-1));
  if (gameId) openCatalogGame(`${gameId}`, link.query.get("gameNames") ?? undefined);
  else if (provider !== null) openProviderGames("live", provider, openCasinoLiveTab);
  else openGamesChapterPage();
}

/** One number names a category of the live casino. A second one names a game there. */
export function openLiveCasinoLink(link: AppLink) {
  const [categoryId, ...gameIds] = idsIn(link);
  const gameId = readGame(link) || gameIds.at(-1);
  if (gameId) return openCatalogGame(`${gameId}`);
  openProviderGames("live", link.query.get("provider"), () => {
    if (categoryId !== undefined) {
      navigationValues.setValue("casinoLiveTabBarIndex", { id: categoryId });
    }
    openCasinoLiveTab();
  });
}

/** The id of the game in the query, which may have a mode after it: "77-real". */
const readGame = ({ query }: AppLink): string =>
  (query.get("game") ?? query.get("openGames") ?? "").replace(/\D/g, "");
