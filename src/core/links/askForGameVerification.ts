import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** Tells players that a game is closed to them until they have proved who they are, and leads there. */
export const askForGameVerification = () =>
  showAlert(translate("GAMES.VERIFY_ERROR.TITLE"), {
    subtitle: translate("GAMES.VERIFY_ERROR.SUBTITLE"),
    style: "destructive",
    primaryAction: {
      label: translate("GAMES.VERIFY_BUTTON"),
      style: "constructive",
      onPressed: () => openPage("DocumentsPage"),
    },
    lastAction: { label: translate("GAMES.CANCEL_BUTTON"), style: "cancel" },
  });
