/*
 * Shows the games of a place given by ids, under a bar with their sport and region. The arguments
 * select the games in the controller, and the first loaded game then supplies names and ids that
 * the arguments may lack. A time limit from the arguments holds until the list turns out empty;
 * then the page selects the same place again without it. Tapping the title leads to the
 * competitions of the sport, with the region of these games expanded.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import type { ListedGame } from "@/core/sport/compareGames";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { CompetitionLogo } from "../components/CompetitionLogo";
import { GameListHeaderBar } from "../components/GameListHeaderBar";
import { GameListView } from "../components/GameListView";
import { groupByCompetition, groupGamesByDay } from "../components/gameListRows";
import { HeadMarketFilterSelector } from "../components/HeadMarketFilterSelector";
import { MainAppBarFilterSportButton } from "../components/MainAppBarFilterSportButton";
import { sportTitle } from "../components/NavigationTabs";
import { useFilteredOut } from "../components/useFilteredOut";
import { PrematchGamesController } from "../lists/PrematchGamesController";
import { findTimeFilter } from "../lists/PrematchTimeFilter";

/**
 * The default sport. A link may only have a competition's id: if the competition has no games either,
 * its sport is unknown.
 */
const football = 1;

/** The games of one competition by day, or of all competitions of a region. */
export function CompetitionPage({ arguments: place }: PageProps<"CompetitionPage">) {
  const { competitionId, time, isEsport, sportName, regionName } = place;
  const list = usePageController(
    PrematchGamesController,
    (list) => {
      // Without a `time` argument there is no limit to lift later, so `isLimited` below starts as
      // false in the same case.
      if (time === undefined) list.select(place);
      else list.selectWithTimeFilter(place, findTimeFilter(time));
    },
    isEsport ? "eSport" : "sport",
  );
  const games = useNotifier(list, ({ games }) => games);
  const [first] = games;
  // The loaded game's name wins over the argument. With neither, the bar leaves out the region and
  // its arrow.
  const region = first?.region.name ?? regionName;
  // An id of 0 stands for any competition, so the games are grouped by competition, not by day.
  const isRegion = competitionId === 0;
  const filteredOut = useFilteredOut(isEsport ? "eSport" : "sport", "prematch");
  // The status matters: before the answer arrives `games` may be empty too, and the time limit
  // would be dropped without having been tried.
  const isEmpty = useNotifier(
    list,
    ({ status, games }) => status === "loaded" && games.length === 0,
  );
  // True while the list still has the time limit that the page was opened with.
  const [isLimited, setLimited] = useState(time !== undefined);
  // Widens the list once at most. If the wider list is empty as well, `isLimited` is already
  // false, so the effect doesn't select it again and again. While the player's filter accounts for
  // the empty list, the limit stays and the page shows `filteredOut` instead.
  useEffect(() => {
    if (!isEmpty || !isLimited || filteredOut) return;
    // The last of these games has begun. Players who waited for it want to see it now.
    setLimited(false);
    list.select(place);
  }, [list, place, isEmpty, isLimited, filteredOut]);
  // Takes the ids from a loaded game if there is one. `||` is needed for the sport because a
  // `sportId` of 0 means any: `??` would pass the 0 on, while this gives 1.
  const openNeighbours = () =>
    openPage("RegionCompetitionsPage", {
      sportId: first?.sport.id ?? (place.sportId || football),
      regionId: first?.region.id ?? place.regionId,
    });
  // False while there are no games. For races in a whole region the header is left out, since it
  // would show neither a competition's name nor a choice of markets, just an empty bar.
  const isRacing = games.some(({ sport }) => isRacingSport(sport.id));
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <CustomTapArea role="link" onTap={openNeighbours} style={styles.titles}>
            <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {first ? sportTitle(first.sport) : sportName}
            </AppText>
            {region && (
              <View style={styles.region}>
                <AppText
                  size="small"
                  color="textSecondary"
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.2}
                  style={styles.regionName}
                >
                  {region}
                </AppText>
                <AppIcon name="chevronDown" size={12} color="iconSecondary" />
              </View>
            )}
          </CustomTapArea>
        }
        // Players may have set the filter long ago, on another page.
        actions={filteredOut && <MainAppBarFilterSportButton />}
      />
      <GameListView
        list={list}
        toRows={isRegion ? groupByCompetition : groupGamesByDay}
        source="competition"
        hasMarketChoice
        header={
          first &&
          !(isRacing && isRegion) && (
            <CompetitionHeader
              list={list}
              first={first}
              isRegion={isRegion}
              hasMarkets={!isRacing}
            />
          )
        }
        empty={
          filteredOut ?? {
            drawing: "pitch",
            title: translate("SPORT.LEAGUE.EMPTY.TITLE"),
            text: translate("SPORT.LEAGUE.EMPTY.DESCRIPTION"),
          }
        }
      />
    </View>
  );
}

/**
 * What the header needs from the page, which renders it only once there is a first game.
 */
interface HeaderProps {
  /**
   * Holds the chosen market filter; the header reads it from here and sends changes back.
   */
  readonly list: PrematchGamesController;
  /**
   * Supplies the competition's name and logo. In a region it represents just one of several
   * competitions, so neither is shown.
   */
  readonly first: ListedGame;
  /** The games belong to several competitions, so they are grouped by competition. */
  readonly isRegion: boolean;
  /** False for races, which have only one market to choose. */
  readonly hasMarkets: boolean;
}

/**
 * The bar above the games: the competition's name, the choice of markets, or both. The selector is
 * short when it shares the row with the name. `setHeadMarketFilter` is handed over as a bare
 * function, so it has to work without being called on `list`.
 */
function CompetitionHeader({ list, first, isRegion, hasMarkets }: HeaderProps) {
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const { competition, region } = first;
  return (
    <GameListHeaderBar>
      {!isRegion && (
        <View style={styles.competition}>
          <CompetitionLogo competitionId={competition.id} regionAlias={region.alias} size={24} />
          <AppText
            weight={600}
            role="heading"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={styles.name}
          >
            {competition.name}
          </AppText>
        </View>
      )}
      {hasMarkets && (
        <HeadMarketFilterSelector
          isShort={!isRegion}
          filter={filter}
          onChanged={list.setHeadMarketFilter}
        />
      )}
    </GameListHeaderBar>
  );
}

/**
 * `regionName` may shrink, so a long name is cut off and the arrow beside it stays visible. `name`
 * takes the space that the logo and the selector leave.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  titles: { flex: 1, justifyContent: "center", paddingEnd: 16 },
  region: { flexDirection: "row", alignItems: "center", gap: 8 },
  regionName: { flexShrink: 1 },
  competition: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
