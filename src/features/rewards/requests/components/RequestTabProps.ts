import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";

export interface RequestTabProps {
  /** Asks players who are in another account whether to switch to the one in the site's token. */
  readonly offerTokenAccount: (onThere: () => void) => void;
}

/** Bonuses are asked for in the site's own token alone. */
export const useIsInTokenAccount = () =>
  useController(UserSessionController, ({ profile }) => profile.balance.currency === tokenCurrency);
