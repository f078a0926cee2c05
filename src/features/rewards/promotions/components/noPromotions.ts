import { translate } from "@/core/localization/translate";

/** The empty state of a list of promotions. */
export const noPromotions = () =>
  ({
    drawing: "gift",
    title: translate("PROMOTIONS.SEARCH_ERROR"),
    text: translate("PROMOTIONS.SEARCH_HINT"),
  }) as const;
