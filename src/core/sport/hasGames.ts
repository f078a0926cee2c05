import type { JsonMap } from "@/core/backend/protocol";
import { isMap } from "../parsing/isMap";

/**
 * Whether there is a game in a tree, apart from bets on who wins a whole competition. Empty levels
 * above it may be left.
 */
export function hasGames(
  tree: JsonMap,
  [level, ...deeper]: readonly string[] = ["sport", "region", "competition", "game"],
): boolean {
  const items = tree[level ?? ""];
  if (!isMap(items)) return false;
  return Object.values(items).some((item) =>
    deeper.length > 0
      ? isMap(item) && hasGames(item, deeper)
      : isMap(item) && item.show_type !== "OUTRIGHT",
  );
}
