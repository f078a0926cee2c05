import { NavigationContext } from "@react-navigation/native";
import type { Decimal } from "decimal.js";
import { useContext, useEffect, useEffectEvent, useRef } from "react";
import { orderedPayments } from "@/core/session/orderedPayments";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { shownAmounts } from "@/features/balance/balanceAmounts";
import type { FrameHost } from "../frame_links/FrameHost";

/** As it was when another page came over the game. */
interface Purse {
  readonly money: Decimal;
  readonly payments: number;
}

/**
 * Loads a game anew for players who come back from a payment, or have more money by now: it wouldn't hear
 * of that before the next spin. Whoever only looked elsewhere plays on.
 */
export function useMoneyOnReturn(frame: FrameHost, isForFun: boolean): FrameHost {
  const session = useController(UserSessionController);
  const page = useContext(NavigationContext);
  const left = useRef<Purse>(undefined);
  const readPurse = () => ({
    money: shownAmounts(session.profile.balance, "casino").main,
    payments: orderedPayments(),
  });
  const leave = useEffectEvent(() => {
    left.current = isForFun ? undefined : readPurse();
  });
  const comeBack = useEffectEvent(() => {
    const [before, now] = [left.current, readPurse()];
    left.current = undefined;
    if (!before) return;
    if (now.payments > before.payments || now.money.greaterThan(before.money)) frame.reload();
  });
  useEffect(() => {
    let stopWaiting: Disposer | undefined;
    return combineDisposers(
      page?.addListener("blur", () => leave()),
      // The game may have asked for the deposit itself, and is loaded anew for that.
      page?.addListener("focus", () => {
        stopWaiting = after(0, () => comeBack());
      }),
      () => stopWaiting?.(),
    );
  }, [page]);
  return {
    ...frame,
    reload() {
      left.current = undefined;
      frame.reload();
    },
  };
}
