/*
 * Shows the starred casino games, or an invitation to the slots tab if there are none. The page's
 * controller opens the list, and its status and games decide which of the two appears.
 */
import { translate } from "@/core/localization/translate";
import { openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { CasinoGames } from "@/features/casino/components/CasinoGames";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** The starred casino games. */
export function FavoriteCasino() {
  const pages = usePageController(FavoriteCasinoGames, (pages) => pages.open());
  // An empty list counts only once it is loaded. In every other status `CasinoGames` stays, so the
  // invitation doesn't flash up before the answer.
  const isEmpty = useNotifier(
    pages,
    ({ status, games }) => status === "loaded" && games.length === 0,
  );
  if (!isEmpty) return <CasinoGames pages={pages} place="favorites" />;
  return (
    <EmptyStateView
      drawing="star"
      title={translate("FAVORITES.EMPTY.CASINO.TITLE")}
      text={translate("FAVORITES.EMPTY.CASINO.DESCRIPTION")}
      action={{
        text: translate("FAVORITES.CASINO.EMPTY_STATE.CASINO_BUTTON"),
        onTap: openCasinoSlotsTab,
      }}
    />
  );
}
