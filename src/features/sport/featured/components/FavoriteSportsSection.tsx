/*
 * Connects the player's favorite games to a carousel with a yellow star. The one controller feeds
 * both the cards and the section wait, so the wait ends according to the same list that is shown.
 * The full page opens on its sport tab.
 */
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { FavoriteGamesController } from "@/features/stars/FavoriteGamesController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { FeaturedGames } from "./FeaturedGames";
import { useIsWaiting } from "./useIsWaiting";

export function FavoriteSportsSection() {
  const list = useController(FavoriteGamesController);
  useSectionWait(useIsWaiting(list));
  return (
    <FeaturedGames
      title={translate("FAVORITES.TOP.SPORT_TITLE")}
      icon="starFilled"
      iconColor="highlightYellow"
      list={list}
      source="favorite"
      onViewAll={() => openPage("FavoritesPage", { kind: "sport" })}
    />
  );
}
