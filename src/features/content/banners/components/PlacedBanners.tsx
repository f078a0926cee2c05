/*
 * Shows the banners of a placement, or a skeleton with the same vertical padding as long as
 * BannerService waits for them.
 */
import { StyleSheet, View } from "react-native";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import { useController } from "@/core/state/useController";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { BannerService } from "../../BannerService";
import { useBanners } from "../../components/useBanners";
import { CmsBannerCarousel } from "./CmsBannerCarousel";

interface Props {
  readonly placement: BannerPlacement;
  /** The placement's name in analytics, if it differs. */
  readonly place?: string;
}

/** The banners of one placement. While they load, a skeleton keeps their place. */
export function PlacedBanners({ placement, place }: Props) {
  // Read even while waiting, because reading a placement is what requests it.
  const banners = useBanners(placement);
  const isWaiting = useController(BannerService, (service) => service.isWaiting(placement));
  // The value is "skeleton" while waiting and `false` afterwards. A surrounding SectionPlace needs
  // both: the first to hold the section's room, the second to measure the new content.
  useSectionWait(isWaiting && "skeleton");
  if (!isWaiting) return <CmsBannerCarousel {...{ banners, placement, place }} />;
  return (
    <View style={styles.section}>
      <BannerSkeleton />
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
