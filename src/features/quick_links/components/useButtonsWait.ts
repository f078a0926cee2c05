import { useEffect, useState } from "react";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { type ButtonsPlacement, strips } from "./CmsMenuButtons";

/** In ms. After that, the menu's buttons show without the banners above them. */
const timeout = 300;

/**
 * Whether `CmsMenuButtons` still waits for its menu or banners, so that all buttons appear at once. Late
 * banners would move the other buttons under the player's finger: they only appear after another page
 * has covered this one.
 */
export function useButtonsWait(placement: ButtonsPlacement): boolean {
  const { banners: media } = strips[placement];
  const isMenuWaiting = useController(CmsMenuController, (menus) => menus.isWaiting(placement));
  const areBannersWaiting = useController(BannerService, (banners) => banners.isWaiting(media));
  const [areBannersLate, setBannersLate] = useState(false);
  useEffect(
    () => (areBannersWaiting ? after(timeout, () => setBannersLate(true)) : undefined),
    [areBannersWaiting],
  );
  const isWaiting = isMenuWaiting || (areBannersWaiting && !areBannersLate);
  // On the sports page, the matches below matter more, and wait for a second at most.
  useSectionWait(isWaiting && (placement === "sport" ? "aside" : true));
  return isWaiting;
}
