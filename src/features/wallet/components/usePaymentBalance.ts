/*
 * Picks one balance from the profile, groups its digits, adds the currency symbol and passes the
 * text through the hiding function. It follows the session, so the text changes with the profile.
 */
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { balanceOfKind } from "../payments/balanceOfKind";

/** The balance as text, hidden if the player hides their money. */
export function usePaymentBalance(kind: BalanceKind): string {
  const hide = useHiddenText();
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  // The dashes keep an unloaded balance from passing for a real amount. The return comes after the
  // hooks, since React needs them to run in the same order on each render.
  if (!isKnown) return hide("---");
  const amount = formatAmount(balanceOfKind(balance, kind), { isGrouped: true });
  return hide(appendCurrencySymbol(amount, { numericOnly: false }));
}
