import { siteConfig } from "@/core/config/siteConfig";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import type { GameFields } from "@/core/sport/GameModel";

/** The `type` of live games. */
const live = 1;

/** Which provider's tracker visualises the game, if any. */
export function findMatchTracker({
  type,
  sport,
}: Pick<GameFields, "type" | "sport">): "animation" | "visualization" | undefined {
  if (type !== live) return undefined;
  const { animationWidget, animationVisualization } = siteConfig().features.animation;
  const { hasLiveAnimation, hasLiveVisual } = sportInfoFor(sport.id);
  if (isOffered(animationWidget) && hasLiveAnimation) return "animation";
  return isOffered(animationVisualization) && hasLiveVisual ? "visualization" : undefined;
}

/** Without an address there would be an empty box. */
const isOffered = ({ enabled, url }: { readonly enabled: boolean; readonly url: string }) =>
  enabled && url !== "";
