import type { CasinoGame } from "@/core/content/CasinoGame";
import { searchText } from "@/core/formats/searchText";

/** Fewer letters would find nearly everything. */
const minLetters = 3;

/** The games of one provider, or of all if `provider` is empty, whose name contains the text. */
export function findProductGames(
  games: readonly CasinoGame[],
  provider: string,
  typed: string,
): readonly CasinoGame[] {
  const text = searchText(typed);
  const isSearching = text.length >= minLetters;
  if (provider === "" && !isSearching) return games;
  return games.filter(
    (game) =>
      (provider === "" || game.provider === provider) &&
      (!isSearching || searchText(game.name).includes(text)),
  );
}
