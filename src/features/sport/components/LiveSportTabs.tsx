/*
 * Connects the sport tab strip to LiveSportsController: the sports and the selected id come from
 * the controller for the given mode, and a tap goes back to it, so the strip's selection changes
 * only through the controller.
 */
import { useController } from "@/core/state/useController";
import { LiveSportsController } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { SportTabStrip } from "./SportTabStrip";

/** One tab for each sport with live games. */
export function LiveSportTabs({ mode }: { readonly mode: SportListMode }) {
  const live = useController(LiveSportsController, mode);
  const sports = useController(LiveSportsController, ({ sports }) => sports, mode);
  const selected = useController(LiveSportsController, (live) => live.selectedSportId, mode);
  return (
    <SportTabStrip
      sports={sports}
      selectedSportId={selected}
      onSelected={(id) => live.selectSport(id)}
    />
  );
}
