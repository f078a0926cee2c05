import { siteConfig } from "@/core/config/siteConfig";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import type { GameFields } from "@/core/sport/GameModel";

/** Games that are being played. */
const live = 1;

/** Which of two companies draws the game as it goes, if any. */
export function findMatchTracker({
  type,
  sport,
}: Pick<GameFields, "type" | "sport">): "animation" | "visualization" | undefined {
  if (type !== live) return undefined;
  const { animationWidget, animationVisualization } = siteConfig().features.animation;
  const { hasLiveAnimation, hasLiveVisual } = sportInfoFor(sport.id);
  if (animationWidget.enabled && hasLiveAnimation) return "animation";
  return animationVisualization.enabled && hasLiveVisual ? "visualization" : undefined;
}
