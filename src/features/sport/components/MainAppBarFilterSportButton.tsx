/*
 * Puts a filter button in the app bar that logs the tap and then opens the filter sheet. It
 * changes no filter itself, but reads the filter state to choose its colour.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { SportFilterController } from "../lists/SportFilterController";
import { hasActiveListFilter } from "../lists/SportFilterState";

/** Opens the filter for sport lists. The icon is in colour while a filter hides some of the games. */
export function MainAppBarFilterSportButton() {
  // The same filter may count as active for one kind of list and not for another, so both values
  // go into the check.
  const isActive = useController(SportFilterController, ({ filter, listKind }) =>
    hasActiveListFilter(filter, listKind),
  );
  const open = () => {
    logAnalyticsEvent("header_filter_click");
    openSheet("FilterSportPage");
  };
  return (
    <AppBarIconButton
      icon="filter"
      color={isActive ? "accentIcon" : "iconSecondary"}
      label={translate("APP_BAR.FILTER")}
      onTap={open}
      testID="MainAppBarFilterSportButton_Icon_filter"
    />
  );
}
