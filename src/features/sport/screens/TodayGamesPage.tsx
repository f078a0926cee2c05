/*
 * Lists games under the title for today: a page controller is started without arguments and handed
 * to the shared list view. `place` is passed on as the list's `source`.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { usePageController } from "@/core/state/usePageController";
import { GamesListPageView } from "../components/GamesListPageView";
import { TodayGamesController } from "../featured/TodayGamesController";

export function TodayGamesPage({ arguments: { place } }: PageProps<"TodayGamesPage">) {
  const list = usePageController(TodayGamesController, (list) => list.start());
  return (
    <GamesListPageView title={translate("PRE_MATCH.TODAY.TITLE")} list={list} source={place} />
  );
}
