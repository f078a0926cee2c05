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

/** The player's money at the moment when another page covered the game. */
interface Purse {
  readonly money: Decimal;
  readonly payments: number;
}

/**
 * Reloads a game when players come back from a payment, or with more money: otherwise, it would show the
 * old balance until the next spin. If they have only looked at another page, the game goes on.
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
      // Deferred: if the game itself asked for the deposit, it's reloaded for that already.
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
