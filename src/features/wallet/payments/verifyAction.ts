import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** The button of an alert that leads players to the proof of their identity. `label` is a text key. */
export const verifyAction = (label = "GAMES.VERIFY_BUTTON") =>
  ({
    label: translate(label),
    style: "constructive",
    onPressed: () => openPage("DocumentsPage"),
  }) as const;
