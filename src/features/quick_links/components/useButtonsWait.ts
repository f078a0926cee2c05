import { useEffect, useState } from "react";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { type ButtonsPlacement, strips } from "./CmsMenuButtons";

/** Milliseconds after which the menu's buttons show without the banners above them. */
const timeout = 5000;

/**
 * Whether a section shows none of its `CmsMenuButtons` yet. They come together: a late one would push the
 * others from under a finger.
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
  // On the page of sports, what counts is the matches.
  useSectionWait(isWaiting && (placement === "sport" ? "aside" : true));
  return isWaiting;
}
