import { usePageController } from "@/core/state/usePageController";
import { CasinoGamePages } from "../catalog/CasinoGamePages";
import { CasinoGames } from "../components/CasinoGames";

/** All slots. */
export function SlotsPage() {
  const pages = usePageController(CasinoGamePages, (pages) => pages.start(), "slots");
  return <CasinoGames pages={pages} place="CASINO_SLOTS_GAMES_WIDGET" name="slots" />;
}
