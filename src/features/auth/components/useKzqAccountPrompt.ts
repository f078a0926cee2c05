import { useCallback, useEffect } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { ChildSessionController } from "../wallets/ChildSessionController";
import { guardTokenCurrency } from "../wallets/guardTokenCurrency";
import { showKzqAccountPrompt } from "../wallets/showKzqAccountPrompt";

/**
 * For pages about the site's own crypto token. When the page opens, players whose account is in another
 * currency are asked whether to switch to the one in this token. Returns a function that asks again, and
 * calls `onThere` after the switch.
 */
export function useKzqAccountPrompt() {
  const session = useController(UserSessionController);
  const accounts = useController(ChildSessionController);
  useEffect(
    () => guardTokenCurrency(session, accounts, () => undefined, showKzqAccountPrompt),
    [session, accounts],
  );
  return useCallback(
    (onThere?: () => void) =>
      showKzqAccountPrompt(() => accounts.requestChildSession(undefined, onThere)),
    [accounts],
  );
}
