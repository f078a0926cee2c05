/*
 * Shows one tournament as a single grid: the facts on top, then the tab bar, then the cells of the
 * chosen tab. `useChapter` turns the page controller's details, ranking and games into those
 * cells, together with what to show when there are none. Whether the player has joined comes from
 * the shared `TournamentsController`. It removes the footer with the join button and makes the
 * ranking be followed anew.
 */
import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { GameGrid } from "../../components/GameGrid";
import { useGameCells } from "../../components/useGameCells";
import type { OpenTournamentController } from "../OpenTournamentController";
import { isOver, type Tournament } from "../Tournament";
import { TournamentsController } from "../TournamentsController";
import { TournamentFacts } from "./TournamentFacts";
import { TournamentJoinButton } from "./TournamentJoinButton";
import { makePrizeRows, makeRankingRows, makeRuleRows } from "./tournamentRows";

interface Props {
  readonly page: OpenTournamentController;
  readonly tournament: Tournament;
  /** Where the player opened this page from, for analytics. */
  readonly place: string;
}

/**
 * These names also end the keys of the tab titles and are passed to the grid as `tab`, so renaming
 * one changes both.
 */
const ofAll = ["PRIZES", "LEADERBOARD", "TOURNAMENT_RULES"] as const;
/**
 * Games come first, so a casino tournament opens on them, and any other on its prizes.
 */
const ofCasino = ["GAMES", ...ofAll] as const;

/** A tournament with its tabs, and the button to join it. */
export function OpenTournament({ page, tournament, place }: Props) {
  const chapters = tournament.tournamentType === "casino" ? ofCasino : ofAll;
  const [index, setIndex] = useState(0);
  // Looking up by index may give undefined, for which the prizes stand in: both kinds of
  // tournament have that tab.
  const chapter = chapters[index] ?? "PRIZES";
  const hasJoined = useController(TournamentsController, (all) => all.hasJoined(tournament));
  const cells = useChapter(page, tournament, chapter, hasJoined);
  // Kept between renders, so that switching tabs doesn't build the facts again.
  const top = useMemo(() => <TournamentFacts tournament={tournament} />, [tournament]);
  const bar = (
    <TextTabBarButton
      isScrollable
      titles={chapters.map((one) => translate(`TOURNAMENTS.TOURNAMENT_DETAILS.CHAPTERS.${one}`))}
      selectedIndex={index}
      onTap={setIndex}
    />
  );
  return (
    <>
      <View style={styles.grid}>
        <GameGrid {...cells} place="TOURNAMENT_DETAILS_SCREEN" tab={chapter} top={top} bar={bar} />
      </View>
      {!isOver(tournament) && !hasJoined && (
        <PageFooter>
          <TournamentJoinButton tournament={tournament} place={place} />
        </PageFooter>
      )}
    </>
  );
}

/** The rows of a tab, and its empty state. */
function useChapter(
  page: OpenTournamentController,
  { description }: Tournament,
  chapter: (typeof ofCasino)[number],
  hasJoined: boolean,
) {
  const details = useNotifier(page.details, ({ value }) => value);
  const detailsStatus = useNotifier(page.details, ({ status }) => status);
  const stats = useNotifier(page.stats, ({ value }) => value);
  const statsStatus = useNotifier(page.stats, ({ status }) => status);
  // The ranking is followed only while its tab is open. What `followRanking` returns is the
  // effect's cleanup, so it runs when the player changes tabs, leaves or joins.
  const isRanking = chapter === "LEADERBOARD";
  // biome-ignore lint/correctness/useExhaustiveDependencies: who joins is in the ranking from then on.
  useEffect(() => (isRanking ? page.followRanking() : undefined), [page, isRanking, hasJoined]);

  // Rows are rebuilt only when their source changes. All three kinds are prepared whichever tab is
  // open, since hooks must run in the same order on each render and so come before the early
  // returns.
  const prizes = useMemo(() => makePrizeRows(details?.prizes), [details]);
  const ranking = useMemo(() => makeRankingRows(stats), [stats]);
  const rules = useMemo(() => makeRuleRows(description), [description]);
  // Called on every tab for the same reason. The flag tells it whether the games are the ones on
  // show.
  const games = useGameCells(page.games, chapter === "GAMES");
  // Shared by both empty states below. They stand only where the grid has no rows, so they're
  // always empty, and the status decides between skeleton, error and empty text.
  const state = { isEmpty: true, skeleton: <RankingSkeleton />, children: undefined };
  if (chapter === "GAMES") return games;
  if (chapter === "TOURNAMENT_RULES") {
    return {
      cells: rules,
      empty: <SectionNote text={translate("TOURNAMENTS.TOURNAMENT_DETAILS.NO_RULES")} />,
    };
  }
  // Only the ranking and the prizes are left here. Each takes its status and its retry from its
  // own source, so one can fail while the other is shown.
  return isRanking
    ? {
        cells: ranking,
        empty: (
          <SectionContent
            {...state}
            status={statsStatus}
            emptyText={translate("TOURNAMENTS.TOURNAMENT_DETAILS.LEADERBOARD_LIST.EMPTY")}
            errorText={translate("TOURNAMENTS.TOURNAMENT_DETAILS.LEADERBOARD_LIST.ERROR")}
            onRetry={page.loadRanking}
          />
        ),
      }
    : {
        cells: prizes,
        empty: (
          <SectionContent
            {...state}
            status={detailsStatus}
            emptyText={translate("TOURNAMENTS.TOURNAMENT_DETAILS.PRIZES_LIST.EMPTY")}
            errorText={translate("TOURNAMENTS.TOURNAMENT_DETAILS.PRIZES_LIST.ERROR")}
            onRetry={page.load}
          />
        ),
      };
}

/** Enough to fill the screen, so that the tabs above don't move. */
const skeletonRows = 20;

/**
 * Twenty blocks of 20 with 19 gaps of 24 make 856, and the padding brings the height to 880.
 */
const RankingSkeleton = () => (
  <ShimmerGroup style={styles.skeleton}>
    {repeat(skeletonRows, () => (
      <SkeletonBlock height={20} radius={3} />
    ))}
  </ShimmerGroup>
);

const styles = StyleSheet.create({
  grid: { flex: 1 },
  skeleton: { gap: 24, paddingHorizontal: 16, paddingVertical: 12 },
});
