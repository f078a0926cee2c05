/*
 * Puts a row of suggested games on the home page, or nothing at all. The outer component decides
 * whether the row may appear; the inner one takes the list from its controller, has
 * `useChosenGames` watch it, and passes the resulting games and status to `GamesRow`.
 */
import { View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { useWhileVisible } from "../../components/useWhileVisible";
import { trackRecommenderView } from "../recommendedEvents";
import { SuggestedCasinoGamesController } from "../SuggestedCasinoGamesController";
import { GamesRow } from "./GamesRow";
import { useChosenGames } from "./useChosenGames";
import { useHasPlayerId } from "./useHasPlayerId";

/** The home page's row of games that the backend suggests to the player. */
export function RecommendedSlotsSection() {
  const hasCasino = useHasCasino();
  // The hook stands left of `&&` so that it runs on every render. Behind the site's flag it could
  // be skipped, which React's order of hooks forbids.
  const isWanted = useHasPlayerId() && !siteConfig().features.hideTopRecommendedSlots;
  return isWanted && hasCasino ? <RecommendedSlots /> : null;
}

/**
 * Apart from the section, so that the list isn't watched and no view is tracked while the row is
 * ruled out.
 */
function RecommendedSlots() {
  const { suggestedGames } = useController(SuggestedCasinoGamesController);
  const ref = useWhileVisible(() => trackRecommenderView("Top"));
  return (
    <View ref={ref}>
      <GamesRow
        {...useChosenGames(suggestedGames)}
        title={translate("TOP.TOP_RECOMMENDED_GAMES_LABEL")}
        icon="like"
        place="TOP_SLOTS"
        onViewAll={() => openPage("RecommendedCasinoSlotsScreen")}
      />
    </View>
  );
}
