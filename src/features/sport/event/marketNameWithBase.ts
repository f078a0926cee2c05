import type { JsonMap } from "@/core/backend/protocol";
import { readOptional, readText } from "@/core/sport/readValue";
import { replaceTeamPlaceholders } from "./replaceTeamPlaceholders";

/** What a market is called, its line included, where only the backend's own maps are at hand. */
export function marketNameWithBase(market: JsonMap, game: JsonMap): string | undefined {
  const name = readOptional(market.name, readText);
  if (name === undefined) return undefined;
  const teams = [readText(game.team1_name), readText(game.team2_name)] as const;
  const { base } = market;
  const line = base === undefined || base === null ? "" : `(${base})`;
  return replaceTeamPlaceholders(name, ...teams) + line;
}
