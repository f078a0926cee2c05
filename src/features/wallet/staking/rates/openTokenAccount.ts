/*
 * Requests a child session in the token's currency: at once if the player's wallet there holds
 * money, otherwise only after the player has confirmed an alert.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import type { UserWalletModel } from "@/features/auth/UserProfile";
import type { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";

/** Leads to the player's account in the token. Who has nothing there is asked first. */
export function openTokenAccount(
  accounts: Pick<ChildSessionController, "requestChildSession">,
  wallets: readonly Pick<UserWalletModel, "currencyId" | "balance">[],
) {
  // A missing wallet and one with a balance of zero are treated alike: both lead to the question.
  const wallet = wallets.find(({ currencyId }) => currencyId === tokenCurrency);
  const open = () => accounts.requestChildSession(tokenCurrency);
  if (wallet && !wallet.balance.isZero()) return open();
  const text = (name: string, values?: Record<string, string>) =>
    translate(`MULTI_WALLET.CREATE_KZQ_WALLET.ALERT.${name}`, values);
  // Only the confirming button has a handler that requests the session; the cancel button is given
  // none.
  showAlert(text("TITLE"), {
    subtitle: text("SUBTITLE", { curency: currentCurrency() }),
    primaryAction: { label: text("CONFIRM_BUTTON"), style: "constructive", onPressed: open },
    lastAction: { label: text("CANCEL_BUTTON"), style: "cancel" },
  });
}
