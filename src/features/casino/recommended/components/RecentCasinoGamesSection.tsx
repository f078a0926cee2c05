import { casinoValues } from "@/core/brand/casinoValues";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { CollapseWhenHidden } from "@/ui_kit/frames/CollapseWhenHidden";
import { RecentCasinoGamesController } from "../RecentCasinoGamesController";
import { trackLastPlayedGameClick } from "../recommendedEvents";
import { GamesCarousel } from "./GamesCarousel";
import { useHasPlayerId } from "./useHasPlayerId";

interface Props {
  /** The lobby whose games are shown; unset for both. */
  readonly lobby?: CasinoLobby;
}

/** The games that the player has played last. Guests have none. */
export function RecentCasinoGamesSection({ lobby }: Props) {
  const isPlayer = useHasPlayerId();
  const hasCasino = useHasCasino();
  const isWanted = lobby !== undefined || casinoValues.showsRecentGamesAtHome;
  return isPlayer && isWanted && hasCasino ? <RecentGames lobby={lobby} /> : null;
}

function RecentGames({ lobby }: Props) {
  const { recentGames } = useController(RecentCasinoGamesController, lobby ?? "all");
  const games = (
    <GamesCarousel
      title={translate("CASINO.CASINO_SLOTS_TOP_CATEGORY.LAST_PLAYED")}
      icon={lobby ? undefined : "clock"}
      list={recentGames}
      place="CASINO_SLOTS_TOP_CATEGORY_RECENT"
      isSmall={lobby !== undefined}
      onTap={trackLastPlayedGameClick}
    />
  );
  // On the home page, `SectionPlace` keeps the height of every section.
  return lobby ? <CollapseWhenHidden>{games}</CollapseWhenHidden> : games;
}
