import { FlashList } from "@shopify/flash-list";
import { useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MessageView } from "@/ui_kit/MessageView";
import { LiveSportsController } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { CompetitionRow } from "./CompetitionRow";
import { GameCard } from "./GameCard";
import { type GameListRow, toGameListRows } from "./gameListRows";

/** The live games of the selected sport, by competition. */
export function LiveGamesList({ mode }: { readonly mode: SportListMode }) {
  const live = useController(LiveSportsController, mode);
  const status = useController(LiveSportsController, ({ status }) => status, mode);
  const marketsStatus = useController(LiveSportsController, (live) => live.marketsStatus, mode);
  const games = useController(LiveSportsController, ({ games }) => games, mode);
  const filter = useController(LiveSportsController, (live) => live.headMarketFilter, mode);
  const rows = useMemo(() => toGameListRows(games), [games]);

  if (status === "error") {
    return (
      <MessageView
        title={translate("SPORT.LIST_ERROR.TITLE")}
        text={translate("SPORT.LIST_ERROR.TEXT")}
        action={{ text: translate("SPORT.LIST_ERROR.RETRY"), onTap: () => live.resubscribe() }}
      />
    );
  }
  if (status === "loaded" && games.length === 0) {
    return (
      <MessageView
        title={translate("SPORT.EMPTY_LIST_GAME.TITLE")}
        text={translate("SPORT.EMPTY_LIST_GAME.SUBTITLE")}
      />
    );
  }
  return (
    <FlashList
      data={rows}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={({ item }) =>
        item.type === "game" ? (
          <GameCard
            game={item.game}
            headMarketFilter={filter}
            isLoading={marketsStatus === "loading" && item.game.markets.length === 0}
          />
        ) : (
          <CompetitionRow
            competitionId={item.competition.id}
            name={item.competition.name}
            regionName={item.region.name}
            gamesCount={item.gamesCount}
          />
        )
      }
    />
  );
}

const keyOf = (row: GameListRow) => row.key;
const typeOf = (row: GameListRow) => row.type;
