/*
 * Shows a single shooter's total and, below it, the shots of one series at a time. `selected`
 * links the chips and the pages: a tap on a chip and a swipe both set it, and it decides which
 * chip is highlighted and centred and which page is shown. The shots come from `periodsValues`,
 * matched to `setScores` by position.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useCentredItem } from "@/ui_kit/motion/useCentredItem";
import { SwipePages } from "@/ui_kit/tabs/SwipePages";
import { PointTiles } from "./PointTiles";
import { ScoreBox } from "./ScoreBox";
import { SeriesChip } from "./SeriesChip";
import { TeamRow } from "./TeamRows";
import { TotalLine } from "./TotalLine";

/** For a single shooter: a tab for each series with its shots. */
export function ShootingScoreboard({ game }: { readonly game: GameFields }) {
  const { setScores, periodsValues } = game.liveData;
  // Starts with the latest series. With no series yet, the length minus one would be -1, so 0 is
  // the lower limit. A series that arrives after the mount adds a chip but doesn't change the
  // selection.
  const [selected, select] = useState(Math.max(0, setScores.length - 1));
  const centred = useCentredItem(selected);
  // The id is the position in `setScores`, so it serves as key, as tab index and as index for
  // `shotsOf`.
  const series = setScores.map(({ team1 }, id) => ({ id, points: team1 }));
  return (
    <View style={styles.board}>
      <TotalLine game={game} />
      <View style={styles.shooter}>
        <View style={styles.name}>
          <TeamRow teamId={game.team1Id} name={game.team1Name} teamNumber={1} hasLogo />
        </View>
        <ScoreBox home={game.score1} />
      </View>
      <ScrollView
        {...centred.list}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.series}
        contentContainerStyle={styles.chips}
      >
        {series.map(({ id, points }) => (
          <View key={id} {...centred.item(id)}>
            <CustomTapArea
              role="tab"
              aria-selected={id === selected}
              onTap={() => select(id)}
              hitSlop={{ top: 6, bottom: 6 }}
            >
              <SeriesChip
                text={translate("GAME_VIEW.TEAM_SCORE", {
                  set_number: `${id + 1}`,
                  team1value: points,
                })}
                isHighlighted={id === selected}
              />
            </CustomTapArea>
          </View>
        ))}
      </ScrollView>
      <View style={styles.shots}>
        <SwipePages
          items={series}
          index={selected}
          onSwiped={select}
          renderPage={({ id }) => <PointTiles points={shotsOf(periodsValues, id)} />}
        />
      </View>
    </View>
  );
}

/**
 * The points of each shot in a series. If the backend sends anything but a list for it, two misses are
 * shown.
 */
function shotsOf(periods: JsonObject, index: number): readonly Json[] {
  // Takes the value at `index` in the object's key order, whatever the keys are called. The
  // default applies only if there is no such value: with two periods, index 2 gives an empty list
  // and no tiles. A `null` isn't replaced by the default and ends up as the two misses.
  const [shots = []] = Object.values(periods).slice(index);
  return Array.isArray(shots) ? shots : [0, 0];
}

/**
 * The strip of chips and the shots have the same fixed height as a chip and a tile, so the board
 * keeps its height even while both are empty.
 */
const styles = StyleSheet.create({
  board: { paddingStart: 16, paddingEnd: 8, gap: 4 },
  shooter: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
  series: { height: 32, flexGrow: 0 },
  chips: { gap: 4 },
  shots: { height: 32 },
});
