import { navigationValues } from "@/core/navigation/navigationValues";
import type { RouteParams } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { PopupsInSight } from "@/features/notices/popups/components/PopupsInSight";
import { popupPlacesOf } from "./popupPlaces";

interface Props {
  readonly page: RouteParams;
}

/** The site's popups about a page, and about the tab that it shows. */
export const PagePopups = ({ page }: Props) => (
  <PopupsInSight places={useNotifier(navigationValues, () => popupPlacesOf(page))} />
);
