import { openPage } from "@/core/navigation/openPage";
import type { CasinoLobby } from "@/core/navigation/pages";

/** Shows what these providers, with commas between, have in a half of the casino: "all" is the lobby. */
export function openProviderGames(
  lobby: CasinoLobby,
  providers: string | null,
  openLobby: () => void,
) {
  const keys = (providers ?? "").split(",").filter((key) => key !== "" && key !== "all");
  if (keys.length > 0) openPage("CasinoGamesPage", { lobby, providers: keys });
  else openLobby();
}
