import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";

/** Holds the place of games that are on their way. */
export function GameListSkeleton() {
  return (
    <SkeletonPage style={{ gap: 0 }}>
      {repeat(8, () => (
        <GameRowSkeleton />
      ))}
    </SkeletonPage>
  );
}
