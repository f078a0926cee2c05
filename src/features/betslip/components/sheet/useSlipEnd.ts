import { useEffect, useEffectEvent } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/page_frame/PageFrame";
import { BetslipController } from "../../BetslipController";
import { isSportBlocked, showSportBlockerSheet } from "../../sheet/sportBlocker";

/**
 * For the slip on a sheet, which goes with its last outcome, and from guests whose login says that they
 * may not bet yet. A main tab stays.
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
