/*
 * Shows the AI recommended list as a full page under a title that differs for guests and players.
 * The controller's list is used twice: `useChosenGames` keeps it watched, and `CasinoGames`
 * receives the list itself to display.
 */
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CasinoGames } from "../components/CasinoGames";
import { useChosenGames } from "../recommended/components/useChosenGames";
import { useRecommendedSlotsTitle } from "../recommended/components/useRecommendedSlotsTitle";
import { SuggestedCasinoGamesController } from "../recommended/SuggestedCasinoGamesController";

/** All slots that the content service recommends. */
export function AIRecommendedCasinoSlotsPage() {
  const { aiRecommendedGames } = useController(SuggestedCasinoGamesController);
  // Called for its effects alone; the games and status that it returns aren't needed here.
  useChosenGames(aiRecommendedGames);
  return (
    <View testID="AIRecommendedCasinoSlotsPage" style={styles.page}>
      <MainAppBar title={useRecommendedSlotsTitle()} />
      <CasinoGames pages={aiRecommendedGames} place="CASINO_SLOTS_AI_RECOMMENDED_WIDGET" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
