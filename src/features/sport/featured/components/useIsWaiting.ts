import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { findLoadState } from "@/ui_kit/states/findLoadState";

/** Whether we don't know yet if the list will have games. */
export const useIsWaiting = (list: GameListSubscription): boolean =>
  useNotifier(list, ({ status, games }) => findLoadState(status, games.length === 0) === "loading");
