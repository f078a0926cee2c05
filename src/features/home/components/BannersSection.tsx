import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { CmsBannerCarousel } from "./CmsBannerCarousel";

/** What the site's editors put first. */
export function BannersSection() {
  const banners = useController(BannerService, (service) => service.bannersFor("top"));
  const isWaiting = useController(BannerService, (service) => service.isWaiting("top"));
  useSectionWait(isWaiting);
  if (!isWaiting) return <CmsBannerCarousel banners={banners} place="top" />;
  return (
    <View style={styles.section}>
      <BannerSkeleton />
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
