/*
 * Stacks two carousels, the featured games and the most popular bets, each with its own controller
 * and card. The section waits for both lists together, while the carousels themselves report
 * nothing, so whoever uses one of them elsewhere has to take care of the waiting.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { PrematchPopularBetsController } from "../PrematchPopularBetsController";
import { TopGamesController } from "../TopGamesController";
import { FeaturedGames } from "./FeaturedGames";
import { PopularBetCard } from "./PopularBetCard";
import { TopGameCard, topGameHeight } from "./TopGameCard";
import { useIsWaiting } from "./useIsWaiting";

/** Games featured by the site, and the most popular bets. */
export const PopularMatchesSection = () =>
  siteConfig().features.top.popularMatches ? <PopularMatches /> : null;

function PopularMatches() {
  const isWaitingForGames = useIsWaiting(useController(TopGamesController));
  // Kept as a separate statement: written directly behind `||`, this hook would be skipped
  // whenever the games are still waiting, and React needs the same hooks in each render.
  const isWaitingForBets = useIsWaiting(useController(PrematchPopularBetsController));
  useSectionWait(isWaitingForGames || isWaitingForBets);
  return (
    <>
      <PopularGames source="top_popular_matches" />
      <PopularBets source="top_popular_bets" />
    </>
  );
}

interface Props {
  readonly source: string;
}

/** Games featured by the site. */
export function PopularGames({ source }: Props) {
  const list = useController(TopGamesController);
  const title = translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_MATCHES.TITLE");
  const viewAll = () => {
    // Read at the tap, not while rendering, so the page gets the ids that the list holds at that
    // moment.
    const gameIds = list.games.map(({ id }) => id);
    openPage("GamesListPage", { gameIds, title, place: source });
  };
  return (
    <FeaturedGames
      {...{ title, list, source }}
      icon="trophy"
      height={topGameHeight}
      renderGame={(game, isLocked) => <TopGameCard {...{ game, isLocked, source }} />}
      onViewAll={viewAll}
    />
  );
}

/**
 * The controller is both the list of games for the carousel and the source of the bet that belongs
 * to each game.
 */
export function PopularBets({ source }: Props) {
  const popular = useController(PrematchPopularBetsController);
  return (
    <FeaturedGames
      title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.TITLE")}
      icon="users"
      list={popular}
      source={source}
      renderGame={(game, isLocked) => {
        // Looked up by the game's id whenever the card renders. Without a bet nothing is drawn
        // inside that place of the carousel.
        const bet = popular.findBet(game.id);
        return bet && <PopularBetCard {...{ game, bet, isLocked, source }} />;
      }}
      onViewAll={() => openPage("PopularBetsPage", { place: source })}
    />
  );
}
