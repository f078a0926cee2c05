import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { CmsBannerCarousel } from "./CmsBannerCarousel";
import { useSectionWait } from "./useSectionWait";

/** What the site's editors put first. */
export function BannersSection() {
  const banners = useController(BannerService, (service) => service.bannersFor("top"));
  useSectionWait(useController(BannerService, (service) => service.isWaiting("top")));
  return <CmsBannerCarousel banners={banners} place="top" />;
}
