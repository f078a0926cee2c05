/*
 * Connects the controller of popular casino games to the list that shows them. The callback given
 * to `usePageController` starts it, and the list receives it as `pages`. The invitation and the
 * section title go in as the list's `top`, not as siblings beside it.
 */
import { translate } from "@/core/localization/translate";
import { usePageController } from "@/core/state/usePageController";
import { CasinoGames } from "@/features/casino/components/CasinoGames";
import { PopularCasinoGames } from "@/features/casino/search/PopularCasinoGames";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { SearchInvitation } from "./SearchInvitation";

/** Popular casino games, for players who haven't typed anything yet. */
export function PopularGamesOfCasino() {
  const pages = usePageController(PopularCasinoGames, (pages) => pages.start());
  return (
    <CasinoGames
      pages={pages}
      place="casino_games_search_group"
      top={
        <>
          <SearchInvitation
            title={translate("SEARCH.CASINO_SEARCH.TITLE")}
            text={translate("SEARCH.CASINO_SEARCH.SUB_TITLE")}
          />
          <SectionTitle
            title={translate("SEARCH.CASINO_SEARCH.POPULAR_GAMES")}
            testIDs={{ title: "SearchCasino_POPULAR_GAMES" }}
          />
        </>
      }
    />
  );
}
