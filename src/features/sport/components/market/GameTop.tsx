/*
 * Switches between the full scoreboard and a single score line. The game's fields come from the
 * page controller through `useNotifier`, while the open state is local: it starts from the
 * visibility of the "liveScore" section, and each tap on the chevron writes it back there.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import type { GameSubscriptionController } from "../../event/GameSubscriptionController";
import { GameScoreboard } from "../scoreboard/GameScoreboard";
import { GolfEachWayLine } from "./GolfEachWayLine";
import { ScoreLine } from "./ScoreLine";

/** Who plays and how it stands: the whole scoreboard, or one line that leaves room for prices. */
export function GameTop({ page }: { readonly page: GameSubscriptionController }) {
  const fields = useNotifier(page, ({ game }) => game?.fields);
  // Read on mount only: if the section's visibility is changed elsewhere later, this view keeps
  // its own state.
  const [isOpen, setOpen] = useState(() => page.sections.isGameViewSectionVisible("liveScore"));
  if (!fields) return null;
  const toggle = () => {
    // `isOpen` keeps the value of this render, so the state and the page get the same negated
    // value.
    setOpen(!isOpen);
    page.sections.setGameViewSectionVisible("liveScore", !isOpen);
  };
  return (
    <View>
      {!isOpen && <ScoreLine game={fields} />}
      <ExpandCollapse isOpen={isOpen}>
        <GameScoreboard game={fields} />
      </ExpandCollapse>
      <CustomTapArea
        label={translate("GAME_VIEW.SCOREBOARD")}
        aria-expanded={isOpen}
        onTap={toggle}
        style={styles.toggle}
      >
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <GolfEachWayLine page={page} />
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: {
    position: "absolute",
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
});
