import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useEffectEvent, useRef } from "react";
import { orderedPayments } from "@/core/session/orderedPayments";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { FrameHost } from "../frame_links/FrameHost";

/**
 * Reloads a game when players come back from a payment: otherwise, it would show the old balance until
 * the next spin. If they have only looked at another page, or won a bet meanwhile, the game goes on.
 */
export function useMoneyOnReturn(frame: FrameHost, isEnabled: boolean): FrameHost {
  const page = useContext(NavigationContext);
  /** The number of payments at the moment when another page covered the game. */
  const paymentsBefore = useRef<number>(undefined);
  const leave = useEffectEvent(() => {
    paymentsBefore.current = isEnabled ? orderedPayments() : undefined;
  });
  const comeBack = useEffectEvent(() => {
    const before = paymentsBefore.current;
    paymentsBefore.current = undefined;
    if (before !== undefined && orderedPayments() > before) frame.reload();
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
      paymentsBefore.current = undefined;
      frame.reload();
    },
  };
}
