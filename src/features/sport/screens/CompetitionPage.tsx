import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { AppText } from "@/ui_kit/AppText";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";
import { CompetitionLogo } from "../components/CompetitionLogo";
import { GameList } from "../components/GameList";
import { GameListError } from "../components/GameListError";
import { GameListHeaderBar } from "../components/GameListHeaderBar";
import { GameListSkeleton } from "../components/GameListSkeleton";
import { groupByCompetition, groupGamesByDay } from "../components/gameListRows";
import { HeadMarketFilterSelector } from "../components/HeadMarketFilterSelector";
import { sportTitle } from "../components/NavigationTabs";
import { PrematchGamesController } from "../lists/PrematchGamesController";

/** The games of one competition by day, or of all competitions of a region. */
export function CompetitionPage({ arguments: place }: PageProps<"CompetitionPage">) {
  const { competitionId, startsWithin, isEsport, sportName, regionName } = place;
  const list = usePageController(
    PrematchGamesController,
    (list) => {
      if (startsWithin === undefined) list.select(place);
      else list.selectWithTimeFilter(place, startsWithin);
    },
    isEsport ? "eSport" : "sport",
  );
  const games = useNotifier(list, ({ games }) => games);
  const first = games[0]?.fields;
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <View style={styles.titles}>
            <AppText weight={600} role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {first ? sportTitle(first.sport) : sportName}
            </AppText>
            <AppText
              size="small"
              color="textSecondary"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
            >
              {first?.region.name ?? regionName}
            </AppText>
          </View>
        }
      />
      <CompetitionGames list={list} competitionId={competitionId} />
    </View>
  );
}

interface GamesProps {
  readonly list: PrematchGamesController;
  readonly competitionId: number;
}

function CompetitionGames({ list, competitionId }: GamesProps) {
  const status = useNotifier(list, ({ status }) => status);
  const games = useNotifier(list, ({ games }) => games);
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const rows = useMemo(
    () => (competitionId === 0 ? groupByCompetition(games) : groupGamesByDay(games)),
    [games, competitionId],
  );
  const first = games[0]?.fields;

  if (status === "error") return <GameListError onRetry={() => list.retry()} />;
  if (!first) {
    if (status !== "loaded") return <GameListSkeleton />;
    return (
      <EmptyStateView
        drawing="pitch"
        title={translate("SPORT.LEAGUE.EMPTY.TITLE")}
        text={translate("SPORT.LEAGUE.EMPTY.DESCRIPTION")}
      />
    );
  }
  const { competition, region } = first;
  return (
    <>
      {!games.some(({ fields }) => isRacingSport(fields.sport.id)) && (
        <GameListHeaderBar>
          {competitionId !== 0 && (
            <View style={styles.competition}>
              <CompetitionLogo
                competitionId={competition.id}
                regionAlias={region.alias}
                size={24}
              />
              <AppText weight={600} numberOfLines={1} role="heading" style={styles.name}>
                {competition.name}
              </AppText>
            </View>
          )}
          <HeadMarketFilterSelector
            isShort={competitionId !== 0}
            filter={filter}
            onChanged={(filter) => list.setHeadMarketFilter(filter)}
          />
        </GameListHeaderBar>
      )}
      <GameList rows={rows} headMarketFilter={filter} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  titles: { flex: 1, justifyContent: "center", paddingEnd: 16 },
  competition: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
