import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";

export interface RequestTabProps {
  /**
   * For players whose account is in another currency: asks whether to switch to their account in the
   * site's crypto token. `onThere` runs after the switch.
   */
  readonly offerTokenAccount: (onThere: () => void) => void;
}

/**
 * Whether the player is in their account in the site's crypto token. Only there can they request
 * bonuses.
 */
export const useIsInTokenAccount = () =>
  useController(UserSessionController, ({ profile }) => profile.balance.currency === tokenCurrency);
