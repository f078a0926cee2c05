import { translate } from "@/core/localization/translate";
import { openSportLiveTab } from "@/core/navigation/mainTabOpeners";
import { useController } from "@/core/state/useController";
import { GamesBySport } from "@/features/sport/components/GamesBySport";
import { FavoriteGamesController } from "../FavoriteGamesController";

/** The starred games, with a tab for each sport. */
export function FavoriteSports() {
  const list = useController(FavoriteGamesController);
  return (
    <GamesBySport
      list={list}
      hasBar={false}
      empty={{
        drawing: "star",
        title: translate("FAVORITES.EMPTY.SPORT.TITLE"),
        text: translate("FAVORITES.EMPTY.SPORT.DESCRIPTION"),
        action: {
          text: translate("FAVORITES.SPORT.EMPTY_STATE.LIVE_BUTTON"),
          onTap: openSportLiveTab,
        },
      }}
    />
  );
}
