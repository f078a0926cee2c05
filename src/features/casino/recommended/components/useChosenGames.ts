import { useEffect } from "react";
import { useNotifier } from "@/core/state/useNotifier";
import { useSectionWait } from "@/features/home/components/useSectionWait";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { useIsOnTop } from "@/shell/popups/useIsOnTop";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import type { ChosenGames } from "../ChosenGames";
import { useQuietStatus } from "./useQuietStatus";

/** The games of a list, looked up anew whenever the player comes back: from a game, for instance. */
export function useChosenGames(list: ChosenGames) {
  const games = useNotifier(list, ({ games }) => games);
  const status = useQuietStatus(useNotifier(list, ({ status }) => status));
  useSectionWait(findLoadState(status, games.length === 0) === "loading");
  const isOnTop = useIsOnTop();
  const isSeen = useIsPageShown() && isOnTop;
  useEffect(() => (isSeen ? list.watch() : undefined), [list, isSeen]);
  return { games, status };
}
