import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { availableBalance } from "@/features/auth/availableBalance";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/shell/IncognitoController";

/** What the player has there, as it is to be read: hidden where they want it so. */
export function usePaymentBalance(kind: BalanceKind): string {
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  if (isIncognito) return "***";
  if (!isKnown) return "---";
  const amount = kind === "casino" ? balance.casinoBalance : availableBalance(balance);
  return appendCurrencySymbol(formatAmount(amount, { isGrouped: true }), { numericOnly: false });
}
