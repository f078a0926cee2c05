import { type ComponentProps, type ReactNode, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { PageContent } from "@/ui_kit/states/PageContent";
import { GameList } from "./GameList";
import { GameListSkeleton } from "./GameListSkeleton";
import { type GameListRow, groupByCompetition, listGames } from "./gameListRows";
import { noGames } from "./noGames";

interface Props extends Pick<ComponentProps<typeof GameList>, "source" | "renderGame"> {
  readonly list: GameListSubscription;
  /** Where the player left a list of the same name, this one opens. */
  readonly name?: string;
  /** What stands over the games. By default each competition's name. */
  readonly toRows?: (games: readonly ListedGame[]) => readonly GameListRow[];
  /** Each game names its own competition. By default nothing stands over them then. */
  readonly namesCompetitions?: boolean;
  /** The player chooses which market the cards show. */
  readonly hasMarketChoice?: boolean;
  /** Above the games, if there are any. */
  readonly header?: ReactNode;
  /** What stands there without games. */
  readonly empty?: ComponentProps<typeof PageContent>["empty"];
}

/** A list of games, or what stands in its place: a skeleton, an error, nothing. */
export function GameListView(props: Props) {
  const { list, name, namesCompetitions = false, hasMarketChoice, header } = props;
  const { empty = noGames() } = props;
  const { toRows = namesCompetitions ? listGames : groupByCompetition, source, renderGame } = props;
  const status = useNotifier(list, ({ status }) => status);
  const isLocked = useNotifier(list, ({ isStale }) => isStale);
  const games = useNotifier(list, ({ games }) => games);
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const rows = useMemo(() => toRows(games), [games, toRows]);
  return (
    <PageContent
      status={status}
      isEmpty={games.length === 0}
      skeleton={<GameListSkeleton />}
      empty={empty}
      errorTitle={translate("SPORT.ERROR")}
      onRetry={() => list.refresh()}
    >
      {header}
      <GameList
        games={list}
        rows={rows}
        name={name}
        headMarketFilter={hasMarketChoice ? filter : undefined}
        status={status}
        isLocked={isLocked}
        showsCompetition={namesCompetitions}
        source={source}
        renderGame={renderGame}
        onRetry={() => list.refresh()}
      />
    </PageContent>
  );
}
