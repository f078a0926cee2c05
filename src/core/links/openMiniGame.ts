import { openPage } from "@/core/navigation/openPage";
import type { MiniGame } from "@/core/navigation/pages";
import { guardTokenCurrencySwitch } from "./guardTokenCurrencySwitch";

/** Played with the site's own crypto token. */
const tokenGames: readonly MiniGame[] = ["pavlet", "wheelKestrom"];

/** `title` replaces the page's usual title. */
export function openMiniGame(game: MiniGame, title?: string) {
  const open = () => openPage("MiniGamePage", { game, title });
  if (tokenGames.includes(game)) guardTokenCurrencySwitch(open);
  else open();
}
