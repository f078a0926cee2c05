import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { gameTextHeight } from "./GameText";

interface Props {
  /** Cards of live games have a line more. */
  readonly isLive?: boolean;
}

/** Holds the place of games that are on their way. */
export function GameListSkeleton({ isLive = false }: Props) {
  return (
    <SkeletonPage style={{ gap: 0 }}>
      {repeat(8, () => (
        <GameRowSkeleton lineHeight={isLive ? gameTextHeight : 0} />
      ))}
    </SkeletonPage>
  );
}
