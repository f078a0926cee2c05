import type { ComponentProps } from "react";
import { translate } from "@/core/localization/translate";
import type { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** The empty state of bonus lists. `texts`: the beginning of its text keys. */
export const emptyBonuses = (
  texts: "BONUSES" | "BONUSES_PAGE" = "BONUSES",
): ComponentProps<typeof EmptyStateView> => ({
  drawing: "gift",
  title: translate(`${texts}.EMPTY_PAGE.TITLE`),
  text: translate(`${texts}.EMPTY_PAGE.SUB_TITLE`),
  testID: "EmptyBonusesPage",
  textTestID: "EmptyBonusesPage_SUB_TITLE",
});
