import type { BannerPlacement } from "@/core/content/BannerPlacement";
import { useController } from "@/core/state/useController";
import { BannerService } from "../BannerService";
import { useRetryOnReturn } from "./useRetryOnReturn";

/** What the site's editors have put there for the player. The same list until something changes. */
export function useBanners(placement: BannerPlacement) {
  useRetryOnReturn(useController(BannerService), placement);
  return useController(BannerService, (service) => service.bannersFor(placement));
}
