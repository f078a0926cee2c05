/*
 * Opens a game subscription with the bet builder request and shows its games in the common games
 * page, with a title and an empty text of their own.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { usePageController } from "@/core/state/usePageController";
import { GamesListPageView } from "../components/GamesListPageView";
import { noGames } from "../components/noGames";
import { buildDudBuilderGamesRequest } from "../featured/buildDudBuilderGamesRequest";

/** The games whose outcomes can be combined in the bet builder. */
export function DudBuilderGamesPage({ arguments: { place } }: PageProps<"DudBuilderGamesPage">) {
  // The builder itself is passed, not its result: `open` takes a function that makes the request.
  const list = usePageController(GameListSubscription, (list) =>
    list.open(buildDudBuilderGamesRequest),
  );
  return (
    <GamesListPageView
      title={translate("DUD_BUILDER.PAGE_TITLE")}
      list={list}
      empty={noGames(translate("DUD_BUILDER.NO_GAMES"))}
      source={place}
    />
  );
}
