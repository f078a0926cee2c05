import { translate } from "@/core/localization/translate";

/** The empty state of pages with games. */
export const noCasinoGames = () =>
  ({
    drawing: "magnifier",
    title: translate("CASINO.NO_RESULTS_ERROR.TITLE"),
    text: translate("CASINO.NO_RESULTS_ERROR.SUBTITLE"),
    titleTestID: "CasinoNoResultWidget_NO_RESULTS_ERROR.TITLE",
    textTestID: "CasinoNoResultWidget_NO_RESULTS_ERROR.SUBTITLE",
  }) as const;
