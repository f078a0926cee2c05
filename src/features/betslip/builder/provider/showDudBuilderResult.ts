import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";

/** Shows why the bet builder failed. */
export const showDudBuilderError = (subtitle: string) =>
  showAlert(translate("DUD_BUILDER.DUD_ERROR.TITLE"), { subtitle, style: "destructive" });

/** Shows that the bet was placed. The player can build another one, or go back to the game. */
export const showDudBuilderSuccess = () =>
  showAlert(translate("DUD_BUILDER.DUD_SUCCESS.TITLE"), {
    style: "constructive",
    primaryAction: {
      label: translate("DUD_BUILDER.DUD_ACTION.CONTINUE_WITH_DUD_BUILDER"),
      style: "ok",
    },
    lastAction: {
      label: translate("DUD_BUILDER.DUD_ACTION.GO_TO_EVENT"),
      style: "ok",
      onPressed: () => closePage("DudBuilderPage"),
    },
  });
