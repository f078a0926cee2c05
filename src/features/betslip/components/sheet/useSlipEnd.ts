import { useEffect, useEffectEvent } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/page_frame/PageFrame";
import { BetslipController } from "../../BetslipController";
import { isSportBlocked, showSportBlockerSheet } from "../../sheet/sportBlocker";

/**
 * Closes the slip's sheet when the slip is empty, or when a login reveals that the player may not bet
 * yet. As a main tab, the slip stays. `isShown`: false while its sheet shows something else, such as the
 * placed bets.
 */
export function useSlipEnd(close: () => void, isShown = true) {
  const { kind } = usePageFrame();
  const isEmpty = useController(BetslipController, ({ isEmpty }) => isEmpty);
  const isBlocked = useController(UserSessionController, isSportBlocked);
  const isOver = ((isEmpty && isShown) || isBlocked) && kind !== "tab";
  const end = useEffectEvent(() => {
    close();
    if (isBlocked) showSportBlockerSheet();
  });
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
}
