import { useEffect } from "react";
import { useController } from "@/core/state/useController";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { SportFilterController } from "../lists/SportFilterController";
import type { SportListKind } from "../lists/SportFilterState";

/** While this list is shown, the filter speaks of it. */
export function useListKind(kind: SportListKind) {
  const filter = useController(SportFilterController);
  const isShown = useIsPageShown();
  useEffect(() => {
    if (isShown) filter.setListKind(kind);
  }, [filter, isShown, kind]);
}
