/*
 * Stands in for a list of games with eight placeholder rows, each taller by `gameTextHeight` if
 * live games are expected, which matches the cards' extra line.
 */
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { gameTextHeight } from "./GameText";

interface Props {
  /** Cards of live games are a line taller. */
  readonly isLive?: boolean;
}

export function GameListSkeleton({ isLive = false }: Props) {
  return (
    <SkeletonPage style={{ gap: 0 }}>
      {repeat(8, () => (
        <GameRowSkeleton lineHeight={isLive ? gameTextHeight : 0} />
      ))}
    </SkeletonPage>
  );
}
