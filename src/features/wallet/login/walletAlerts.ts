import { alertQueue } from "@/core/feedback/AlertQueue";
import { type AlertOptions, showAlert } from "@/core/feedback/showAlert";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { copyText } from "@/core/platform/copyText";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import type { End } from "@/core/state/End";
import type { WalletProblem } from "./askWallet";

const text = (key: string) => translate(`WALLET_CONNECT.${key}`);

/** Tells what could not be done and, where that is known, why. */
export function showWalletProblem(
  what: "MODAL.ERROR_CONNECT_WALLET" | "SIGNATURE.FAILURE",
  problem?: WalletProblem,
) {
  showAlert(text(what), {
    subtitle: problem && text(`PROBLEMS.${problem}`),
    style: "destructive",
    isError: true,
  });
}

/** Leads the player to their wallet, be it on this phone or elsewhere. The result takes it away. */
export function showWalletLink(link: string, walletUrl: string, onCancel: () => void): End {
  const address = walletUrl ? `${walletUrl}?uri=${encodeURIComponent(link)}` : link;
  const open = () => openExternalUrl(address, () => showAlert(text("MODAL.NO_WALLET")));
  const copy = async () => {
    await copyText(link);
    showAlert(text("MODAL.COPIED"));
  };
  return showWhile(text("MODAL.TITLE"), {
    subtitle: text("MODAL.SUBTITLE"),
    style: "constructive",
    hideDefaultAction: true,
    actions: [
      { label: text("MODAL.OPEN"), style: "constructive", closesDialog: false, onPressed: open },
      { label: text("MODAL.COPY"), style: "ok", closesDialog: false, onPressed: copy },
      { label: text("MODAL.CANCEL"), style: "cancel", onPressed: onCancel },
    ],
    onLeft: onCancel,
  });
}

/** Asks the player to sign in their wallet, and brings them there where it says how. */
export function showSignaturePrompt(walletUrl = ""): End {
  openOutsideLink(walletUrl);
  return showWhile(text("SIGNATURE.TITLE"), {
    subtitle: text("SIGNATURE.SUBTITLE"),
    style: "constructive",
  });
}

/** The wallet stays connected: on the registration page the player goes on with it. */
export async function offerRegistration() {
  const isWanted = await showAppAlertDialog(text("NEW_WALLET.TITLE"), {
    subtitle: text("NEW_WALLET.SUBTITLE"),
    answers: [
      { label: text("NEW_WALLET.JOIN"), style: "constructive", isYes: true },
      { label: text("NEW_WALLET.CANCEL"), style: "cancel" },
    ],
  });
  if (!isWanted) return;
  closeDrawerAndPopToRoot();
  openRegistrationPage();
}

/** An alert that goes, too, when what it speaks of is over. */
function showWhile(title: string, options: AlertOptions): End {
  showAlert(title, options);
  const alert = alertQueue.alerts.at(-1);
  return () => {
    if (alert) alertQueue.close(alert);
  };
}
