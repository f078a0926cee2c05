/*
 * Turns a list into the games and status that a component renders, and keeps the list watched
 * while its page is focused and its view is shown.
 */
import { useEffect } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useNotifier } from "@/core/state/useNotifier";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import type { ChosenGames } from "../ChosenGames";
import { useQuietStatus } from "./useQuietStatus";

/** The games of a list. They refresh whenever the page is focused again, for instance after a game. */
export function useChosenGames(list: ChosenGames) {
  const games = useNotifier(list, ({ games }) => games);
  const status = useQuietStatus(useNotifier(list, ({ status }) => status));
  // Waits for a first load, but not for retries after a failure: `useQuietStatus` has turned their
  // "loading" into "error".
  useSectionWait(findLoadState(status, games.length === 0) === "loading");
  const isFocused = useIsPageFocused();
  const visibility = useViewVisibility();
  // What `whileShown` returns becomes the effect's cleanup, so losing focus ends the watch and
  // regaining it starts a new one.
  useEffect(
    () => (isFocused ? visibility.whileShown(() => list.watch()) : undefined),
    [list, isFocused, visibility],
  );
  return { games, status };
}
