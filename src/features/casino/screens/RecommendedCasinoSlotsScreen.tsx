/*
 * Shows the games suggested to the player and reports views of them to analytics. The same
 * suggestedGames value goes to useChosenGames and to the list, so both work on one set.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CasinoGames } from "../components/CasinoGames";
import { useWhileVisible } from "../components/useWhileVisible";
import { useChosenGames } from "../recommended/components/useChosenGames";
import { trackRecommenderView } from "../recommended/recommendedEvents";
import { SuggestedCasinoGamesController } from "../recommended/SuggestedCasinoGamesController";

/** All games that the backend suggests to the player. */
export function RecommendedCasinoSlotsScreen() {
  const { suggestedGames } = useController(SuggestedCasinoGamesController);
  useChosenGames(suggestedGames);
  // The ref sits on the view around the games, not on the whole page, so it's the area under the
  // app bar whose visibility counts for the tracking.
  const ref = useWhileVisible(() => trackRecommenderView("Casino"));
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("RECOMMENDED_SLOTS.RECOMMENDED_SLOTS_TITLE")} />
      <View ref={ref} style={styles.page}>
        <CasinoGames pages={suggestedGames} place="recommended_casino_slots_screen" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
