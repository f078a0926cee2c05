/*
 * Shows its children to logged-in players and a request to log in to everybody else. It follows
 * the login state of the session controller, so the view changes over by itself after a login or
 * logout.
 */
import type { ReactNode } from "react";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** What guests can't do: they're asked to log in in its place. */
export function PlayersOnly({ children }: { readonly children: ReactNode }) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  // For guests the children aren't mounted at all, so their effects don't run and they load
  // nothing.
  if (isLoggedIn) return children;
  return (
    <EmptyStateView
      drawing="wallet"
      title={translate("WALLET.LOGIN.TITLE")}
      text={translate("WALLET.LOGIN.TEXT")}
      action={{ text: translate("APP_BAR_BALANCE_BUTTON.LOGIN"), onTap: () => openLoginPage() }}
    />
  );
}
