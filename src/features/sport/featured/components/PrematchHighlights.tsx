/*
 * Builds the prematch highlights from a fixed table that maps each section id to a ready-made
 * React element. The table becomes a map, which goes to the section column together with the
 * places controller and a skeleton of a game list. Sections whose data loads separately report
 * their wait through useSectionWait, so the wrappers here subscribe to the right controller and
 * pass its loading state on. Sections that take a source get one that starts with this page's
 * name, which keeps their analytics apart from other pages.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { usePageController } from "@/core/state/usePageController";
import { SectionColumn } from "@/features/content/components/SectionColumn";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { GameListSkeleton } from "../../components/GameListSkeleton";
import type { HighlightSectionId } from "../highlightSectionOrder";
import { PopularCompetitionsController } from "../PopularCompetitionsController";
import { PrematchPopularBetsController } from "../PrematchPopularBetsController";
import { TopGamesController } from "../TopGamesController";
import { BoostedBetsSection } from "./BoostedBetsSection";
import { EditorsButtons } from "./EditorsButtons";
import { MultipleOfTheDaySection } from "./MultipleOfTheDaySection";
import { MyTeamsEntryCard } from "./MyTeamsEntryCard";
import { NationalEventsSection } from "./NationalEventsSection";
import { PopularCompetitions } from "./PopularCompetitions";
import { PopularBets, PopularGames } from "./PopularMatchesSection";
import { RecommendedMatchesSection } from "./RecommendedMatchesSection";
import { UpcomingEventsSection } from "./UpcomingEventsSection";
import { useIsWaiting } from "./useIsWaiting";

/**
 * Has to stand above the table, whose template strings read it as soon as the module loads.
 */
const place = "prematch_highlights";

/**
 * The Record type demands an entry for every HighlightSectionId, so a new id doesn't compile until
 * it has an element here. The wrapper components can be used before their definitions because
 * function declarations are hoisted.
 */
const sections: Readonly<Record<HighlightSectionId, ReactNode>> = {
  editorsButtons: <EditorsButtons />,
  myTeams: <MyTeamsEntryCard />,
  popularCompetitions: <Competitions />,
  popularMatches: <PopularMatches />,
  recommendedMatches: <RecommendedMatchesSection source={`${place}_recommended_matches`} />,
  nationalEvents: <NationalEventsSection source={`${place}_national_events`} />,
  upcomingEvents: <UpcomingEventsSection source={place} />,
  todayGames: <TodayGames />,
  boostedOdds: <BoostedBetsSection source={`${place}_boosted_odds`} />,
  multipleOfTheDay: <MultipleOfTheDaySection />,
  popularBets: <MostBacked />,
};

/**
 * Made once, outside the component, so that each render passes on the same map and the same
 * elements.
 */
const contents = new Map(Object.entries(sections));

export function PrematchHighlights() {
  const places = usePageController(SectionPlaces, (places) => places.start(), "highlights");
  return <SectionColumn {...{ places, contents }} skeleton={<GameListSkeleton />} />;
}

function Competitions() {
  // The selector reduces the controller to a load state, so the wrapper depends on that state and
  // not on the rows themselves.
  const state = useController(PopularCompetitionsController, ({ status, rows }) =>
    findLoadState(status, rows.length === 0),
  );
  // A hook, so it must run before the early return below.
  useSectionWait(state === "loading");
  // Loading, empty and failed lists all render nothing, and the bottom padding goes with them, so
  // no gap is left.
  if (state !== "content") return null;
  return (
    <View style={{ paddingBottom: 8 }}>
      <PopularCompetitions />
    </View>
  );
}

function PopularMatches() {
  // The controller is read here only to report the wait; PopularGames gets nothing but its source.
  useSectionWait(useIsWaiting(useController(TopGamesController)));
  return <PopularGames source={`${place}_popular_matches`} />;
}

function MostBacked() {
  useSectionWait(useIsWaiting(useController(PrematchPopularBetsController)));
  return <PopularBets source={`${place}_popular_bets`} />;
}

function TodayGames() {
  return (
    <LinkRow
      icon="calendar"
      title={translate("PRE_MATCH.TODAY.TITLE")}
      onTap={() => openPage("TodayGamesPage", { place })}
    />
  );
}
