import type { BannerPlacement } from "@/core/content/BannerPlacement";
import { useController } from "@/core/state/useController";
import { BannerService } from "../BannerService";
import { useRetryOnReturn } from "./useRetryOnReturn";

/** The editors' banners for this player. The same array until something changes. */
export function useBanners(placement: BannerPlacement) {
  useRetryOnReturn(useController(BannerService), placement);
  return useController(BannerService, (service) => service.bannersFor(placement));
}
