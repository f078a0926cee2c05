import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { VerificationController } from "../VerificationController";

/** Explains the identity check on the provider's page, and offers to open it. */
export const showSignicatAlert = ({ providers }: VerificationController) =>
  showAlert(translate("SIGNICAT.ALERT.TITLE"), {
    style: "constructive",
    primaryAction: {
      label: translate("SIGNICAT.ALERT.CONFIRM_BUTTON"),
      style: "constructive",
      onPressed: () => providers.requestLegitimuzLinks(),
    },
    lastAction: { label: translate("SIGNICAT.ALERT.CANCEL_BUTTON"), style: "cancel" },
  });
