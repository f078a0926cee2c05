/*
 * Shows the games of the popular bets controller in the common games page. It passes its own
 * `renderGame`, so that each entry is drawn by `renderPopularBet` instead of the page's default,
 * and hands the `place` on as the source.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { GamesListPageView } from "../components/GamesListPageView";
import { noGames } from "../components/noGames";
import { renderPopularBet } from "../featured/components/renderPopularBet";
import { PrematchPopularBetsController } from "../featured/PrematchPopularBetsController";

export const PopularBetsPage = ({ arguments: { place } }: PageProps<"PopularBetsPage">) => (
  <GamesListPageView
    title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.TITLE")}
    list={useController(PrematchPopularBetsController)}
    source={place}
    empty={noGames(translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.EMPTY"))}
    renderGame={renderPopularBet}
  />
);
