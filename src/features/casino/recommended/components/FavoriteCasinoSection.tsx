/*
 * Shows the player's starred casino games in a row, with a button that opens the page of
 * favorites. The games and the status come from one page controller, and the status also decides
 * whether the section is reported as waiting.
 */
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { FavoriteCasinoGames } from "../../favorites/FavoriteCasinoGames";
import { GamesRow } from "./GamesRow";
import { useQuietStatus } from "./useQuietStatus";

/** The first casino games that the player has starred. */
export const FavoriteCasinoSection = () => (useHasCasino() ? <FavoriteGames /> : null);

/**
 * A component of its own, so that without a casino the controller isn't even opened.
 */
function FavoriteGames() {
  const list = usePageController(FavoriteCasinoGames, (list) => list.open());
  const games = useNotifier(list, ({ games }) => games);
  const status = useQuietStatus(useNotifier(list, ({ status }) => status));
  // Passes on whether the list is empty, so that the wait can depend on there being games to show
  // already.
  useSectionWait(findLoadState(status, games.length === 0) === "loading");
  return (
    <GamesRow
      title={translate("FAVORITES.TOP.CASINO_TITLE")}
      icon="starFilled"
      iconColor="highlightYellow"
      games={games}
      status={status}
      place="top_slots"
      onViewAll={() => openPage("FavoritesPage", { kind: "casino" })}
    />
  );
}
