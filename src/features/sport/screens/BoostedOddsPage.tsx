/*
 * Shows the list of the boosted games controller in the common games page, with its own title and
 * text for an empty list. The `place` from the arguments is passed on as the list's source.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { GamesListPageView } from "../components/GamesListPageView";
import { noGames } from "../components/noGames";
import { BoostedGamesController } from "../featured/BoostedGamesController";

export const BoostedOddsPage = ({ arguments: { place } }: PageProps<"BoostedOddsPage">) => (
  <GamesListPageView
    title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.BOOSTED_ODDS.TITLE")}
    list={useController(BoostedGamesController)}
    empty={noGames(translate("SPORT.PRE_MATCH.HIGHLIGHTS.BOOSTED_ODDS.EMPTY"))}
    source={place}
  />
);
