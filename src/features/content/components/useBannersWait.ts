import { useEffect, useState } from "react";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { BannerService } from "../BannerService";

/** In ms. After that, what is below the banners shows without them. */
const timeout = 300;

/**
 * Whether what is below these banners still waits for them. Late ones would push it away under the
 * player's finger: they have to wait in turn.
 */
export function useBannersWait(...placements: readonly BannerPlacement[]): boolean {
  const areUnknown = useController(BannerService, (service) =>
    placements.some((placement) => service.isWaiting(placement)),
  );
  const [areLate, setLate] = useState(false);
  useEffect(() => (areUnknown ? after(timeout, () => setLate(true)) : undefined), [areUnknown]);
  return areUnknown && !areLate;
}
