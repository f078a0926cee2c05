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
  /** As the statistics call it, where they have another name for it. */
  readonly place?: string;
}

/** What the site's editors put first. Until anybody can know what that is, its place is kept. */
export function PlacedBanners({ placement, place }: Props) {
  const banners = useBanners(placement);
  const isWaiting = useController(BannerService, (service) => service.isWaiting(placement));
  useSectionWait(isWaiting && "skeleton");
  if (!isWaiting) return <CmsBannerCarousel {...{ banners, placement, place }} />;
  return (
    <View style={styles.section}>
      <BannerSkeleton />
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
