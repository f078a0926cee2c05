import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/**
 * Whether a sport tree contains a game, not counting outright bets on a competition's winner. Sports,
 * regions and competitions can stay in the tree after their last game.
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
