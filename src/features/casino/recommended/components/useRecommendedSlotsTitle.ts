import { translate } from "@/core/localization/translate";
import { useIsPlayer } from "./useIsPlayer";

/** Guests get what many play, players what suits them. */
export function useRecommendedSlotsTitle(): string {
  const isPlayer = useIsPlayer();
  return translate(
    isPlayer ? "RECOMMENDED_SLOTS.WIDGET.LOGGED_TITLE" : "RECOMMENDED_SLOTS.WIDGET.UNLOGGED_TITLE",
  );
}
