/*
 * Requests the games with the given ids through a subscription and shows them under the title from
 * the arguments.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";
import { usePageController } from "@/core/state/usePageController";
import { GamesListPageView } from "../components/GamesListPageView";

/** The games whose ids are given as arguments. */
export function GamesListPage({
  arguments: { gameIds, title, place },
}: PageProps<"GamesListPage">) {
  // The ids are captured by the function given to `open`, which builds the request from them when
  // called.
  const list = usePageController(GameListSubscription, (list) =>
    list.open(() => buildGamesListRequest(gameIds)),
  );
  return <GamesListPageView title={title} list={list} source={place} />;
}
