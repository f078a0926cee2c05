/*
 * Three icon buttons for the app bar, each pairing a tap with a logged event and a destination. A
 * tap logs first and opens afterwards: favourites and search as pages, the sport filter as a
 * sheet. The favourites and filter buttons take their colour from controllers that they listen to,
 * while the search button holds no state.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { frameValues } from "@/core/brand/frameValues";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import type { FavoritesKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useIsPlayer } from "@/features/auth/components/useIsPlayer";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { hasActiveListFilter } from "@/features/sport/lists/SportFilterState";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { AppBarIconButton } from "./AppBarIconButton";

/** In colour once the player has starred something. Guests have no favourites. */
export function MainAppBarFavoriteButton({ kind }: { readonly kind: FavoritesKind }) {
  const isPlayer = useIsPlayer();
  // Both lists count, whatever `kind` is: with no starred sport games and one starred casino game,
  // 0 + 1 > 0 colours the button in the sport section too.
  const hasStars = useController(
    FavoritesController,
    ({ gameIds, casinoIds }) => gameIds.length + casinoIds.length > 0,
  );
  // Stands below the hooks, which React needs in the same order on each render.
  // `hasSportFavorites` matters for "sport" only, so a player still gets the casino button without
  // it.
  if (!isPlayer || (kind === "sport" && !frameValues.hasSportFavorites)) return null;
  const open = () => {
    logAnalyticsEvent("my_favorite_click", { place: kind });
    openPage("FavoritesPage", { kind });
  };
  return (
    <AppBarIconButton
      icon={hasStars ? "starFilled" : "star"}
      color={hasStars ? "highlightYellow" : undefined}
      label={translate("APP_BAR.FAVORITES")}
      onTap={open}
      testID={`MainAppBarFavoriteButton_${hasStars ? "favorite_active_iconsColorYellow" : "favorite_iconsSecondary"}`}
    />
  );
}

export function MainAppBarSearchButton({ section }: { readonly section: "sport" | "casino" }) {
  const open = () => {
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

/** In colour while a filter hides some of the games. */
export function MainAppBarFilterSportButton() {
  // Depends on the list as well as the filter, so a change of either can change the colour.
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
