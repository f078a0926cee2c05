import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";

/** Whether there is a game in a tree. Empty levels above it may be left. */
export function hasGames(
  tree: JsonMap,
  [level, ...deeper]: readonly string[] = ["sport", "region", "competition", "game"],
): boolean {
  const items = tree[level ?? ""];
  if (!isMap(items)) return false;
  return Object.values(items).some((item) =>
    deeper.length > 0 ? isMap(item) && hasGames(item, deeper) : isMap(item),
  );
}
