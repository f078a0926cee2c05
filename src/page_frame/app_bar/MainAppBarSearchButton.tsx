/*
 * Renders a search button for the app bar. A tap logs the event, then opens `SearchPage` with the
 * given section.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { AppBarIconButton } from "./AppBarIconButton";

export function MainAppBarSearchButton({ section }: { readonly section: "sport" | "casino" }) {
  const open = () => {
    // The event is the same for both sections; only the page learns which one it is.
    logAnalyticsEvent("search_open");
    openPage("SearchPage", { section });
  };
  return (
    <AppBarIconButton
      icon="search"
      label={translate("APP_BAR.SEARCH")}
      onTap={open}
      testID="MainAppBarSearchButton_Icon_search"
    />
  );
}
