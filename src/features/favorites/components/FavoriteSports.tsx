/*
 * Shows the starred sport games in the shared `GamesBySport` list and chooses the texts for when
 * it is empty. The games and the starred ids come from two controllers, so there can be ids
 * without games.
 */
import { translate } from "@/core/localization/translate";
import { openSportLiveTab } from "@/core/navigation/mainTabOpeners";
import { useController } from "@/core/state/useController";
import { GamesBySport } from "@/features/sport/components/GamesBySport";
import { FavoriteGamesController } from "@/features/stars/FavoriteGamesController";
import { FavoritesController } from "@/features/stars/FavoritesController";

/** The starred games, with a tab for each sport. */
export function FavoriteSports() {
  const list = useController(FavoriteGamesController);
  const hasStars = useController(FavoritesController, ({ gameIds }) => gameIds.length > 0);
  // With ids such as [12] but no game to show, the text is `WITHOUT_ODDS`; without ids it is
  // `SPORT`.
  const reason = hasStars ? "WITHOUT_ODDS" : "SPORT";
  return (
    <GamesBySport
      list={list}
      hasBar={false}
      source="favorite"
      empty={{
        drawing: "star",
        title: translate(`FAVORITES.EMPTY.${reason}.TITLE`),
        text: translate(`FAVORITES.EMPTY.${reason}.DESCRIPTION`),
        action: {
          text: translate("FAVORITES.SPORT.EMPTY_STATE.LIVE_BUTTON"),
          onTap: openSportLiveTab,
        },
      }}
    />
  );
}
