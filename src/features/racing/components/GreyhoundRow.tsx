/*
 * Shows a greyhound in one line: its trap, its name and its latest prices. `runnerNumber` settles
 * the trap number from the racing feed's data, the runner and its place, and the region goes to
 * `TrapIcon` with it. A withdrawn greyhound keeps its row, with the name in a weaker colour.
 */
import { StyleSheet, View } from "react-native";
import type { EventModel } from "@/core/sport/EventModel";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";
import { AppText } from "@/ui_kit/text/AppText";
import { runnerNumber } from "../runnerNumber";
import { PriceHistory } from "./PriceHistory";
import { TrapIcon } from "./TrapIcon";

interface Props {
  readonly runner: EventModel;
  readonly info: RaceRunnerModel | undefined;
  /** The greyhound's position in the list, used as trap number if that is unknown. */
  readonly place: number;
  readonly regionId: number;
}

export function GreyhoundRow({ runner, info, place, regionId }: Props) {
  // This row has no price beside the history, so the history has to include the current one. The
  // name takes the width that is left and is cut after one line.
  return (
    <View style={styles.row}>
      <TrapIcon trap={runnerNumber(info, runner, place)} regionId={regionId} />
      <AppText
        weight={500}
        color={runner.isNonRunner ? "textSecondary" : "textPrimary"}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      >
        {runner.name}
      </AppText>
      <PriceHistory runner={runner} endsBeforeNow={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
