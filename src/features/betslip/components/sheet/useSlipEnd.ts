import { useEffect, useEffectEvent } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/page_frame/PageFrame";
import { BetslipController } from "../../BetslipController";
import { isSportBlocked, showSportBlockerSheet } from "../../sheet/sportBlocker";

/**
 * Closes the slip's sheet when its last outcome is removed, or when a login reveals that the player may
 * not bet yet. As a main tab, the slip stays.
 */
export function useSlipEnd(close: () => void) {
  const { kind } = usePageFrame();
  const isEmpty = useController(BetslipController, ({ selections }) => selections.length === 0);
  const isBlocked = useController(UserSessionController, isSportBlocked);
  const isOver = (isEmpty || isBlocked) && kind !== "tab";
  const end = useEffectEvent(() => {
    close();
    if (isBlocked) showSportBlockerSheet();
  });
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
}
