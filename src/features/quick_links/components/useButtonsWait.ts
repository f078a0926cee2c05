import { useController } from "@/core/state/useController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useBannersWait } from "@/features/content/components/useBannersWait";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { type ButtonsPlacement, strips } from "./CmsMenuButtons";

/**
 * Whether `CmsMenuButtons` still waits for its menu or banners, so that all buttons appear at once. Late
 * banners would move the other buttons under the player's finger: they only appear after another page
 * has covered this one.
 */
export function useButtonsWait(placement: ButtonsPlacement): boolean {
  const { banners: media } = strips[placement];
  const isMenuWaiting = useController(CmsMenuController, (menus) => menus.isWaiting(placement));
  const areBannersWaiting = useBannersWait(media);
  const isWaiting = isMenuWaiting || areBannersWaiting;
  // On the sports page, the matches below matter more, and wait for a second at most.
  useSectionWait(isWaiting && (placement === "sport" ? "aside" : true));
  return isWaiting;
}
