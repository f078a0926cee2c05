/*
 * Opens a game subscription with the Olympics request and shows the result in the common games
 * page. The page takes no arguments, so its source is a fixed name, unlike pages that are told
 * their `place`.
 */
import { translate } from "@/core/localization/translate";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { usePageController } from "@/core/state/usePageController";
import { GamesListPageView } from "../components/GamesListPageView";
import { noGames } from "../components/noGames";
import { buildOlympicsRequest } from "../featured/buildOlympicsRequest";

export function OlympicsGamesPage() {
  const list = usePageController(GameListSubscription, (list) => list.open(buildOlympicsRequest));
  return (
    <GamesListPageView
      title={translate("GAMES.LIST.OLYMPICS.APP_BAR.TITLE")}
      list={list}
      empty={noGames(translate("GAMES.LIST.OLYMPICS.EMPTY"))}
      source="olympics_games_list_page"
    />
  );
}
