import { useCallback, useEffect } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { ChildSessionController } from "../wallets/ChildSessionController";
import { guardTokenCurrency } from "../wallets/guardTokenCurrency";
import { showKzqAccountPrompt } from "../wallets/showKzqAccountPrompt";

/**
 * For pages about the site's own token: players of another account are offered the way to that one
 * when the page opens. Returns what offers it again, and says when they have got there.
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
