/*
 * Joins two sets of data: banner items, which name a game and its picture, and the list of games
 * behind them. The items decide which games appear and in what order, while the list supplies the
 * games themselves. The joined games go to the carousel, and their ids to the page that opens from
 * it.
 */
import { useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BannerService } from "@/features/content/BannerService";
import { SelectedGamesBannerController } from "@/features/content/SelectedGamesBannerController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { FeaturedGames } from "./FeaturedGames";
import { picturedGameHeight, TopGameCard } from "./TopGameCard";
import { useIsWaiting } from "./useIsWaiting";

/**
 * For analytics: the source of outcomes picked in this section, and on the page with all of its games.
 */
const source = "sport_book";
const place = "top_select_sportbook_event_widget";

/** Games that the site's editors have picked, each with a picture. */
export function SportbookEventsSection() {
  // The list is a notifier of its own, so its games need the separate subscription below; the
  // controller's items come from another one.
  const { games: list } = useController(SelectedGamesBannerController);
  const items = useController(SelectedGamesBannerController, ({ items }) => items);
  const listed = useNotifier(list, ({ games }) => games);
  const isWaitingForItems = useController(BannerService, (banners) =>
    banners.isWaiting("selected_sportsbook"),
  );
  const isWaitingForGames = useIsWaiting(list);
  // Without items, the banners are what is still to come; once there are items, their games are.
  // An empty item list therefore doesn't wait for games.
  useSectionWait(items.length > 0 ? isWaitingForGames : isWaitingForItems);
  // If two items name the same game, the Map keeps the first one's position and the last one's
  // picture, so a game can't appear twice.
  const pictures = useMemo(() => new Map(items.map(({ matchId, src }) => [matchId, src])), [items]);
  // Follows the order of the items, not of the list: with pictures for 7, 3 and 9 and a list of 3
  // and 7, the result is 7, 3. Game 9 is left out, since flatMap drops the empty array.
  const games = useMemo(
    () => [...pictures.keys()].flatMap((id) => listed.find((game) => game.id === id) ?? []),
    [pictures, listed],
  );
  // Must stay below all hooks, whose number may not change between renders.
  if (items.length === 0) return null;
  const title = translate("SPORT.SPORTBOOK.SELECTED_GAME.TITLE");
  const gameIds = games.map(({ id }) => id);
  return (
    <FeaturedGames
      title={title}
      badge={translate("TOP.NEW_LABEL")}
      list={list}
      games={games}
      source={source}
      height={picturedGameHeight}
      onViewAll={() => openPage("GamesListPage", { gameIds, title, place })}
      renderGame={(game, isLocked) => (
        <TopGameCard {...{ game, isLocked, source }} picture={pictures.get(game.id)} />
      )}
    />
  );
}
