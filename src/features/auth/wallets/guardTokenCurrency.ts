/*
 * Compares the currency of the loaded balance with the site's token, then runs the action or
 * passes the offer a callback that requests the switch. The action travels along as `onSwitched`,
 * so it waits for the new account's profile and is dropped if the switch fails.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "../UserSessionController";
import type { ChildSessionController } from "./ChildSessionController";

type Session = Pick<UserSessionController, "follow" | "isProfileLoaded" | "profile">;

const isTokenWalletCurrency = ({ profile }: Session) => profile.balance.currency === tokenCurrency;

/**
 * Runs the action if the player's balance is in the site's crypto token. Otherwise offers to switch, and
 * runs it afterwards. Waits until the profile has loaded. `offer` replaces the default alert.
 */
export function guardTokenCurrency(
  session: Session,
  accounts: Pick<ChildSessionController, "requestChildSession">,
  action: () => void,
  offer: (onYes: () => void) => void = offerSwitch,
): Disposer {
  const check = () => {
    if (isTokenWalletCurrency(session)) action();
    else offer(() => accounts.requestChildSession(undefined, action));
  };
  // Comes before following, because `load` uses `stopWaiting`, which has no value until `follow`
  // has returned.
  if (session.isProfileLoaded) {
    check();
    return () => {};
  }
  // Stops first, so that later profiles don't run the action or show the offer again.
  const load = () => {
    stopWaiting();
    check();
  };
  const stopWaiting = session.follow({ onProfile: load });
  return stopWaiting;
}

const offerSwitch = (onPressed: () => void) =>
  showAlert(translate("SWITCH_KZQ_BLOCKED.ALERT_TITLE"), {
    subtitle: translate("SWITCH_KZQ_BLOCKED.ALERT_SUB_TITLE"),
    primaryAction: {
      label: translate("SWITCH_KZQ_BLOCKED.ALERT_CONFIRM_BUTTON"),
      style: "constructive",
      onPressed,
    },
    lastAction: {
      label: translate("SWITCH_KZQ_BLOCKED.ALERT_CANCEL_BUTTON"),
      style: "destructive",
    },
  });
