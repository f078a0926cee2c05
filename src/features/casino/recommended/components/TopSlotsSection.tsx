/*
 * Shows promoted slots in one row, if the site has a casino and doesn't hide them. The list flows
 * from the controller through `useChosenGames` into `GamesRow`, whose taps go to analytics.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { trackHomeSlotsGameClick, trackHomeSlotsViewAllClick } from "../recommendedEvents";
import { TopCasinoGamesController } from "../TopCasinoGamesController";
import { GamesRow } from "./GamesRow";
import { useChosenGames } from "./useChosenGames";

/** The slots that the site promotes. */
export const TopSlotsSection = () =>
  useHasCasino() && !siteConfig().features.hideTopSlots ? <TopSlots /> : null;

function TopSlots() {
  const { topSlots } = useController(TopCasinoGamesController);
  return (
    <GamesRow
      {...useChosenGames(topSlots)}
      title={translate("TOP.SLOTS_TITLE")}
      icon="slots"
      place="top_slots"
      onTap={trackHomeSlotsGameClick}
      onViewAll={(shownCount) => {
        // `GamesRow` passes the smaller of list length and columns: 10 games in 2 columns are
        // logged as 2, and 1 game as 1.
        trackHomeSlotsViewAllClick(shownCount);
        openCasinoSlotsTab();
      }}
    />
  );
}
