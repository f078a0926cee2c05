import { useEffect } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useController } from "@/core/state/useController";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import type { CMSPopupLocation } from "../CMSPopupLocation";
import { PopupController } from "../PopupController";

interface Props {
  /** Pass the same array each time. Popups for the first place come first. */
  readonly places: readonly CMSPopupLocation[];
}

/** Shows the site's popups for these places, as long as the player sees them. */
export const PopupTrigger = ({ places }: Props) =>
  places.length > 0 && siteConfig().cms.popups.enabled && <Popups places={places} />;

function Popups({ places }: Props) {
  const popups = useController(PopupController);
  const isFocused = useIsPageFocused();
  const visibility = useViewVisibility();
  useEffect(
    () => (isFocused ? visibility.whileShown(() => popups.showPopupsForPages(places)) : undefined),
    [popups, isFocused, visibility, places],
  );
  return null;
}
