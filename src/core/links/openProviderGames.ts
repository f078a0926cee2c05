import { openPage } from "@/core/navigation/openPage";
import type { CasinoLobby } from "@/core/navigation/pages";

/**
 * Opens the games of these providers, separated by commas. Opens the lobby if there are none, or only
 * "all".
 */
export function openProviderGames(
  lobby: CasinoLobby,
  providers: string | null,
  openLobby: () => void,
) {
  const keys = (providers ?? "").split(",").filter((key) => key !== "" && key !== "all");
  if (keys.length > 0) openPage("CasinoGamesPage", { lobby, providers: keys });
  else openLobby();
}
