import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/**
 * Whether there is a game in a tree, apart from bets on who wins a whole competition. Empty levels
 * above it may be left.
 */
export function hasGames(
  tree: JsonObject,
  [level, ...deeper]: readonly string[] = ["sport", "region", "competition", "game"],
): boolean {
  const items = tree[level ?? ""];
  if (!isJsonObject(items)) return false;
  return Object.values(items).some((item) =>
    deeper.length > 0
      ? isJsonObject(item) && hasGames(item, deeper)
      : isJsonObject(item) && item.show_type !== "OUTRIGHT",
  );
}
