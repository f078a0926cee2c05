import { useEffect } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { RouteParams } from "@/core/navigation/openPage";
import { usePageSight } from "@/core/navigation/PageSight";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import type { CMSPopupLocation } from "@/features/notices/popups/CMSPopupLocation";
import { PopupController } from "@/features/notices/popups/PopupController";
import { popupPlacesOf } from "./popupPlaces";
import { useIsOnTop } from "./useIsOnTop";

interface Props {
  readonly page: RouteParams;
}

/** Lets the site's popups about a page come for as long as the player sees it. */
export function PagePopups({ page }: Props) {
  const places = useNotifier(navigationValues, () => popupPlacesOf(page));
  if (places.length === 0 || !siteConfig().cms.popups.enabled) return null;
  return <PopupsInSight places={places} />;
}

interface PlacesProps {
  /** The same list each time. */
  readonly places: readonly CMSPopupLocation[];
}

function PopupsInSight({ places }: PlacesProps) {
  const popups = useController(PopupController);
  const isOnTop = useIsOnTop();
  const sight = usePageSight();
  useEffect(
    () => (isOnTop ? sight.whileShown(() => popups.showPopupsForPages(places)) : undefined),
    [popups, isOnTop, sight, places],
  );
  return null;
}
