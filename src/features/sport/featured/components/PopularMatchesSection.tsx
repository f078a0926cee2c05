import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useSectionWait } from "@/features/home/components/useSectionWait";
import { PrematchPopularBetsController } from "../PrematchPopularBetsController";
import { TopGamesController } from "../TopGamesController";
import { FeaturedGames } from "./FeaturedGames";
import { PopularBetCard } from "./PopularBetCard";
import { TopGameCard, topGameHeight } from "./TopGameCard";
import { useIsWaiting } from "./useIsWaiting";

const matches = "top_popular_matches";
const bets = "top_popular_bets";

/** The games that the site puts forward, and what most players bet on. */
export const PopularMatchesSection = () =>
  siteConfig().features.top.popularMatches ? <PopularMatches /> : null;

function PopularMatches() {
  const top = useController(TopGamesController);
  const popular = useController(PrematchPopularBetsController);
  const isWaiting = [useIsWaiting(top), useIsWaiting(popular)].includes(true);
  useSectionWait(isWaiting);
  return (
    <>
      <FeaturedGames
        title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_MATCHES.TITLE")}
        icon="trophy"
        list={top}
        source={matches}
        height={topGameHeight}
        renderGame={(game, isLocked) => <TopGameCard {...{ game, isLocked }} source={matches} />}
      />
      <FeaturedGames
        title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.TITLE")}
        icon="users"
        list={popular}
        source={bets}
        renderGame={(game, isLocked) => {
          const bet = popular.findBet(game.id);
          return bet && <PopularBetCard {...{ game, bet, isLocked }} source={bets} />;
        }}
        onViewAll={() => openPage("PopularBetsPage", { place: bets })}
      />
    </>
  );
}
