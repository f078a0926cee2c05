/*
 * Shows four loading placeholders one below the other, without waiting for data, so they can be
 * looked at for as long as needed.
 */
import { BetslipSkeleton, GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { HomeGamesSectionSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { GallerySection } from "./GallerySection";

/** A selection of skeletons. */
export function SkeletonsGallery() {
  // The wallet list gets a count of 1 to stay short.
  return (
    <GallerySection title="Loading: games, betslip, casino, wallet">
      <GameRowSkeleton />
      <BetslipSkeleton />
      <HomeGamesSectionSkeleton />
      <WalletListSkeleton count={1} />
    </GallerySection>
  );
}
