/*
 * Shows suggested games as small tiles while there is a player id, and renders nothing for guests.
 * The controller supplies the list, `useChosenGames` watches it and reads its games and status,
 * and `GamesRow` draws them.
 */
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { SuggestedCasinoGamesController } from "../SuggestedCasinoGamesController";
import { GamesRow } from "./GamesRow";
import { useChosenGames } from "./useChosenGames";
import { useHasPlayerId } from "./useHasPlayerId";

/** The lobby's row of games that the backend suggests to the player. */
export const SuggestedCasinoGamesSection = () => (useHasPlayerId() ? <SuggestedGames /> : null);

/**
 * Mounted for players alone: its hooks can't be called conditionally, but the whole component can
 * be left out.
 */
function SuggestedGames() {
  const { suggestedGames } = useController(SuggestedCasinoGamesController);
  return (
    <GamesRow
      {...useChosenGames(suggestedGames)}
      title={translate("CASINO.CASINO_SLOTS_TOP_CATEGORY.TOP_RECOMMENDED_MATCHES_LABEL")}
      name="CasinoLobbyHeaderButton"
      place="CASINO_SLOTS_LOBBY_WIDGET"
      isSmall
      onViewAll={() => openPage("RecommendedCasinoSlotsScreen")}
    />
  );
}
