import type { CasinoGame } from "@/core/content/CasinoGame";

/** Fewer letters would find nearly everything. */
const fewestLetters = 3;

/** The games of a maker, or of all without one, whose name holds the text. */
export function findProductGames(
  games: readonly CasinoGame[],
  provider: string,
  typed: string,
): readonly CasinoGame[] {
  const text = typed.trim().toLowerCase();
  const isSearching = text.length >= fewestLetters;
  if (provider === "" && !isSearching) return games;
  return games.filter(
    (game) =>
      (provider === "" || game.provider === provider) &&
      (!isSearching || game.name.toLowerCase().includes(text)),
  );
}
