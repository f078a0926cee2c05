import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { PrematchSportsController } from "../lists/PrematchSportsController";
import { highlights } from "../lists/PrematchTimeFilter";
import { MainAppBarFilterSportButton } from "./MainAppBarFilterSportButton";

/**
 * The filter's button above upcoming games. The highlights aren't filtered: there, only its place stays,
 * so that the buttons beside it don't move.
 */
export function PrematchFilterButton() {
  const isMenu = useController(
    PrematchSportsController,
    ({ selectedFilter }) => selectedFilter !== highlights,
    "sport",
  );
  return isMenu ? <MainAppBarFilterSportButton /> : <View style={styles.place} />;
}

const styles = StyleSheet.create({ place: { width: 44, height: 44 } });
