/*
 * Combines two separately loaded sources, popular competitions and popular games, into one list.
 * The games are held back until the competitions have arrived or are no longer pending. Loading,
 * errors and emptiness are shown by the section under the competitions, while the list itself gets
 * a real status only once it has rows. A tap on a competition's name among the games opens it; a
 * pick from the popular ones goes to the parent.
 */
import { useMemo } from "react";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { GameList } from "@/features/sport/components/GameList";
import { GameListSkeleton } from "@/features/sport/components/GameListSkeleton";
import { groupBySport } from "@/features/sport/components/gameListRows";
import { openCompetition } from "@/features/sport/featured/components/openCompetition";
import { PopularCompetitions } from "@/features/sport/featured/components/PopularCompetitions";
import type { PopularCompetitionRow } from "@/features/sport/featured/PopularCompetitionRows";
import { PopularCompetitionsController } from "@/features/sport/featured/PopularCompetitionsController";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { PopularMatchesController } from "../PopularMatchesController";
import { SearchInvitation } from "./SearchInvitation";

interface Props {
  /** Called when the player picks a competition. */
  readonly onPick: (competition: PopularCompetitionRow) => void;
}

/** Popular competitions and games, for players who haven't typed anything yet. */
export function SearchSuggestions({ onPick }: Props) {
  // The controllers themselves are needed for `refresh`; the selectors below pick the values to
  // render.
  const matches = useController(PopularMatchesController);
  const competitions = useController(PopularCompetitionsController);
  const games = useController(PopularMatchesController, ({ games }) => games);
  const status = useController(PopularMatchesController, ({ status }) => status);
  const isLocked = useController(PopularMatchesController, ({ isStale }) => isStale);
  // Shows the games only with the competitions above them: if these came later, they'd move the games
  // under the player's finger.
  const isWaiting = useController(
    PopularCompetitionsController,
    ({ rows, status }) => rows.length === 0 && isLoadPending(status),
  );
  // Empty while waiting even if the games are already loaded, so `hasGames` is false then too. If
  // the competitions load but there are none, the wait ends and the games appear alone.
  const rows = useMemo(() => (isWaiting ? [] : groupBySport(games)), [games, isWaiting]);
  const hasGames = rows.length > 0;
  // Both retry buttons end up here. Competitions that loaded well aren't fetched again.
  const retry = () => {
    matches.refresh();
    if (competitions.status === "error") competitions.refresh();
  };
  const open = (competitionId: number) => {
    // `openCompetition` takes a game as well as the id, so the first one of that competition is
    // passed. If the games changed and none is left, the tap does nothing.
    const game = games.find(({ competition }) => competition.id === competitionId);
    if (game) openCompetition(competitionId, game);
  };
  return (
    <GameList
      games={matches}
      rows={rows}
      source="search_sport"
      status={hasGames ? status : "loaded"}
      isLocked={isLocked}
      onRetry={retry}
      onCompetitionTap={open}
      top={
        <>
          <SearchInvitation
            title={translate("SEARCH.SPORT_SEARCH.TITLE")}
            text={translate("SEARCH.SPORT_SEARCH.SUB_TITLE")}
          />
          <PopularCompetitions onPick={onPick} />
          <SectionContent
            status={isWaiting ? "loading" : status}
            isEmpty={!hasGames}
            skeleton={<GameListSkeleton />}
            errorText={translate("SPORT.ERROR")}
            onRetry={retry}
          >
            <SectionTitle
              title={translate("SEARCH.SPORT_SEARCH.POPULAR_EVENTS")}
              testIDs={{ title: "SliversPopularEvents_Text_POPULAR_EVENTS" }}
            />
          </SectionContent>
        </>
      }
    />
  );
}
