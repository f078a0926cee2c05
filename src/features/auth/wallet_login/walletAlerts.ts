import { alertQueue } from "@/core/feedback/AlertQueue";
import { type AlertOptions, showAlert } from "@/core/feedback/showAlert";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { showExclusion } from "@/core/feedback/showExclusion";
import { isOutsideAddress } from "@/core/links/isOutsideAddress";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { copyText } from "@/core/platform/copyText";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { storedExclusion } from "@/core/session/storedExclusion";
import type { Disposer } from "@/core/state/Disposer";
import type { WalletProblem } from "./askWallet";

/** Shows what has failed and, if known, why. */
export function showWalletProblem(
  what: "WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET" | "WALLET_CONNECT.SIGNATURE.FAILURE",
  problem?: WalletProblem,
) {
  showAlert(translate(what), {
    subtitle: problem && translate(`WALLET_CONNECT.PROBLEMS.${problem}`),
    style: "destructive",
    isError: true,
  });
}

/**
 * Shows the link that connects a wallet, on this phone or another. Returns a disposer that closes it.
 */
export function showWalletLink(link: string, walletUrl: string, onCancel: () => void): Disposer {
  const address = walletUrl ? `${walletUrl}?uri=${encodeURIComponent(link)}` : link;
  const open = () =>
    openExternalUrl(address, () => showAlert(translate("WALLET_CONNECT.MODAL.NO_WALLET")));
  const copy = async () => {
    await copyText(link);
    showAlert(translate("WALLET_CONNECT.MODAL.COPIED"));
  };
  return showWhile(translate("WALLET_CONNECT.MODAL.TITLE"), {
    subtitle: translate("WALLET_CONNECT.MODAL.SUBTITLE"),
    style: "constructive",
    hideDefaultAction: true,
    actions: [
      {
        label: translate("WALLET_CONNECT.MODAL.OPEN"),
        style: "constructive",
        closesDialog: false,
        onPressed: open,
      },
      {
        label: translate("WALLET_CONNECT.MODAL.COPY"),
        style: "ok",
        closesDialog: false,
        onPressed: copy,
      },
      { label: translate("WALLET_CONNECT.MODAL.CANCEL"), style: "cancel", onPressed: onCancel },
    ],
    onLeft: onCancel,
  });
}

/**
 * Asks the player to sign in their wallet, and opens it if it has a URL. Returns a disposer that closes
 * the prompt.
 */
export function showSignaturePrompt(walletUrl = ""): Disposer {
  if (isOutsideAddress(walletUrl)) openExternalUrl(walletUrl);
  return showWhile(translate("WALLET_CONNECT.SIGNATURE.TITLE"), {
    subtitle: translate("WALLET_CONNECT.SIGNATURE.SUBTITLE"),
    style: "constructive",
  });
}

/** The wallet stays connected for the registration page. */
export async function offerRegistration() {
  if (!storedExclusion.allowsNewAccount) return void showExclusion();
  const isWanted = await showAppAlertDialog(translate("WALLET_CONNECT.NEW_WALLET.TITLE"), {
    subtitle: translate("WALLET_CONNECT.NEW_WALLET.SUBTITLE"),
    answers: [
      { label: translate("WALLET_CONNECT.NEW_WALLET.JOIN"), style: "constructive", isYes: true },
      { label: translate("WALLET_CONNECT.NEW_WALLET.CANCEL"), style: "cancel" },
    ],
  });
  if (!isWanted) return;
  closePage("LoginPage");
  openRegistrationPage();
}

/** Shows an alert. Returns a disposer that closes it. */
function showWhile(title: string, options: AlertOptions): Disposer {
  showAlert(title, options);
  const alert = alertQueue.alerts.at(-1);
  return () => {
    if (alert) alertQueue.close(alert);
  };
}
