/*
 * Shows the first games of the catalogue in one row, where both the casino and the brand's values
 * allow it. The controller's list reaches `GamesRow` through `useChosenGames`, and taps on a game
 * or on "view all" are logged.
 */
import { homeValues } from "@/core/brand/homeValues";
import { translate } from "@/core/localization/translate";
import { openGamesTab } from "@/core/navigation/mainTabOpeners";
import { openGamesChapterPage } from "@/core/navigation/pageOpeners";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { trackHomeGamesGameClick, trackHomeGamesViewAllClick } from "../recommendedEvents";
import { TopCasinoGamesController } from "../TopCasinoGamesController";
import { GamesRow } from "./GamesRow";
import { useChosenGames } from "./useChosenGames";

/** The first games of the casino's catalogue. */
export const TopTableGamesSection = () =>
  useHasCasino() && homeValues.showsTopCasinoGames ? <TopTableGames /> : null;

function TopTableGames() {
  const { topGames } = useController(TopCasinoGamesController);
  return (
    <GamesRow
      {...useChosenGames(topGames)}
      title={translate("TOP.GAMES_TITLE")}
      icon="dice"
      place="TAB_GAMES"
      onTap={trackHomeGamesGameClick}
      onViewAll={() => {
        // Takes the length of the whole list and ignores the count that `GamesRow` offers: 10
        // games in 2 columns are logged as 10.
        trackHomeGamesViewAllClick(topGames.games.length);
        openGamesTab();
        openGamesChapterPage();
      }}
    />
  );
}
