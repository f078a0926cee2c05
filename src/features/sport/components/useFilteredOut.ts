/*
 * Offers a way out of an empty list: a drawing, a title and a button that opens the filter page.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import type { SportListMode } from "../lists/liveRequests";
import { SportFilterController } from "../lists/SportFilterController";
import { hasActiveListFilter, type SportListKind } from "../lists/SportFilterState";

/** The empty state of a list if the player's filter may be the reason; otherwise `undefined`. */
export function useFilteredOut(mode: SportListMode, kind: SportListKind) {
  const isFiltered = useController(SportFilterController, ({ filter }) =>
    hasActiveListFilter(filter, kind),
  );
  // E-sport lists never blame the filter. This check must stay below `useController`, since hooks
  // have to run in the same order on each render.
  if (mode === "eSport" || !isFiltered) return undefined;
  return {
    drawing: "pitch",
    title: translate("FILTER_SPORT.EMPTY"),
    action: { text: translate("FILTER_SPORT.CHANGE"), onTap: () => openSheet("FilterSportPage") },
  } as const;
}
