import { navigationValues } from "@/core/navigation/navigationValues";
import type { RouteParams } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { PopupTrigger } from "@/features/notices/popups/components/PopupTrigger";
import { popupPlacesOf } from "./popupPlaces";

interface Props {
  readonly page: RouteParams;
}

/** The site's popups about a page, and about the tab that it shows. */
export const PagePopups = ({ page }: Props) => (
  <PopupTrigger places={useNotifier(navigationValues, () => popupPlacesOf(page))} />
);
