/*
 * Draws the star in the app bar and, on a tap, logs the click and opens the favourites page for
 * the same `kind`. Its colour follows the sport and casino stars together, whatever the `kind`: a
 * single starred casino game also fills the star of the sport kind.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { frameValues } from "@/core/brand/frameValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { FavoritesKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useIsLoggedInOrExpected } from "@/features/auth/components/useIsLoggedInOrExpected";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { FavoritesController } from "../FavoritesController";

/** Opens the favourites. Coloured once the player has starred something; hidden for guests. */
export function MainAppBarFavoriteButton({ kind }: { readonly kind: FavoritesKind }) {
  const isPlayer = useIsLoggedInOrExpected();
  const hasStars = useController(
    FavoritesController,
    ({ gameIds, casinoIds }) => gameIds.length + casinoIds.length > 0,
  );
  // Stays below the hooks, since React needs the same hooks in each render. The brand's setting
  // hides the button for sport alone; otherwise being a player is enough.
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
