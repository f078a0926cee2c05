import { useEffect } from "react";
import { usePageSight } from "@/core/navigation/PageSight";
import { useNotifier } from "@/core/state/useNotifier";
import { useIsOnTop } from "@/page_frame/useIsOnTop";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import type { ChosenGames } from "../ChosenGames";
import { useQuietStatus } from "./useQuietStatus";

/** The games of a list, looked up anew whenever the player comes back: from a game, for instance. */
export function useChosenGames(list: ChosenGames) {
  const games = useNotifier(list, ({ games }) => games);
  const status = useQuietStatus(useNotifier(list, ({ status }) => status));
  useSectionWait(findLoadState(status, games.length === 0) === "loading");
  const isOnTop = useIsOnTop();
  const sight = usePageSight();
  useEffect(
    () => (isOnTop ? sight.whileShown(() => list.watch()) : undefined),
    [list, isOnTop, sight],
  );
  return { games, status };
}
