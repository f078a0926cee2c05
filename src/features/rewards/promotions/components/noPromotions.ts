import { translate } from "@/core/localization/translate";

/** What stands in the place of promotions that aren't there. */
export const noPromotions = () =>
  ({
    drawing: "gift",
    title: translate("PROMOTIONS.SEARCH_ERROR"),
    text: translate("PROMOTIONS.SEARCH_HINT"),
  }) as const;
