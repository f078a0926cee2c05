import { translate } from "@/core/localization/translate";
import { useHasPlayerId } from "./useHasPlayerId";

/** Guests get popular games, players those that suit them. */
export function useRecommendedSlotsTitle(): string {
  const isPlayer = useHasPlayerId();
  return translate(
    isPlayer ? "RECOMMENDED_SLOTS.WIDGET.LOGGED_TITLE" : "RECOMMENDED_SLOTS.WIDGET.UNLOGGED_TITLE",
  );
}
