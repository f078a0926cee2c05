import type { ComponentProps } from "react";
import { translate } from "@/core/localization/translate";
import type { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** What stands in the place of bonuses where there are none; `texts` is where its words are. */
export const emptyBonuses = (
  texts: "BONUSES" | "BONUSES_PAGE" = "BONUSES",
): ComponentProps<typeof EmptyStateView> => ({
  drawing: "gift",
  title: translate(`${texts}.EMPTY_PAGE.TITLE`),
  text: translate(`${texts}.EMPTY_PAGE.SUB_TITLE`),
  testID: "EmptyBonusesPage",
  textTestID: "EmptyBonusesPage_SUB_TITLE",
});
