import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import type { Resource } from "@/core/state/Resource";
import type { PaymentSession } from "./PlayerPayments";

/**
 * Reloads an open list whenever the player's balance has changed: a payment may be booked long after the
 * order. A load that is under way ends first.
 */
export function refreshWithBalance(session: PaymentSession, list: Resource<unknown>): Disposer {
  let known = readMoney(session);
  const refresh = () => {
    const money = readMoney(session);
    if (money === known || !session.isProfileLoaded || list.status === "loading") return;
    known = money;
    list.refresh();
  };
  return combineDisposers(session.addListener(refresh), list.addListener(refresh));
}

/** All amounts in one text. The player's other accounts load later, and have lists of their own. */
const readMoney = ({ profile }: PaymentSession) =>
  JSON.stringify({ ...profile.balance, wallets: [] });
