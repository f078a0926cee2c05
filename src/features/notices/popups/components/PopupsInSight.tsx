import { useEffect } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { usePageSight } from "@/core/navigation/PageSight";
import { useController } from "@/core/state/useController";
import { useIsOnTop } from "@/page_frame/useIsOnTop";
import type { CMSPopupLocation } from "../CMSPopupLocation";
import { PopupController } from "../PopupController";

interface Props {
  /** The same list each time. Popups for the first one come first. */
  readonly places: readonly CMSPopupLocation[];
}

/** Lets the site's popups come that are for what the player sees here, for as long as they see it. */
export const PopupsInSight = ({ places }: Props) =>
  places.length > 0 && siteConfig().cms.popups.enabled && <Popups places={places} />;

function Popups({ places }: Props) {
  const popups = useController(PopupController);
  const isOnTop = useIsOnTop();
  const sight = usePageSight();
  useEffect(
    () => (isOnTop ? sight.whileShown(() => popups.showPopupsForPages(places)) : undefined),
    [popups, isOnTop, sight, places],
  );
  return null;
}
