/*
 * Shows a strip of loyalty groups and, below it, the table of the selected one; a tap on the strip
 * or a swipe changes the selection. It's kept as a group's id and turned into an index on each
 * render, so it survives a reload that moves the group.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { TabStrip } from "@/ui_kit/tabs/TabStrip";
import { noTabSwipe, useTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import type { ExtendedLoyaltyInfo } from "../ExtendedLoyaltyInfo";
import { LevelUpTable } from "./LevelUpTable";
import { LoyaltyGroupTabItem } from "./LoyaltyGroupTabItem";

interface Props {
  readonly info: ExtendedLoyaltyInfo;
  /** The player has swiped back from the first group. */
  readonly onLeft: () => void;
}

/** All levels of the programme, one group at a time. */
export function LevelsTab({ info, onLeft }: Props) {
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  const [selectedId, setSelectedId] = useState<number>();
  // After a change of language the groups reload, and the selected one may be gone.
  const found = groups.findIndex(({ id }) => id === selectedId);
  // No selection yet and a vanished group both give -1, which becomes the first group.
  const index = Math.max(0, found);
  const group = groups[index];
  // A swipe back from index 0 arrives as -1 and goes to onLeft. Past the last group there's no
  // entry, so nothing happens.
  const select = (next: number) => {
    if (next < 0) onLeft();
    else if (groups[next]) setSelectedId(groups[next].id);
  };
  // The swipe callback is created once and would keep the index of the first render, so it calls
  // through this ref, which the effect renews after each render.
  const step = useRef(select);
  useEffect(() => {
    step.current = (by) => select(index + by);
  });
  const swipe = useTabSwipe(useCallback((by) => step.current(by), []));
  return (
    <View {...swipe} style={styles.levels}>
      <View {...noTabSwipe}>
        <TabStrip
          tabs={groups}
          index={index}
          onTap={select}
          renderTab={(tab, isSelected) => (
            <LoyaltyGroupTabItem group={tab} isSelected={isSelected} />
          )}
        />
      </View>
      {group && <LevelUpTable group={group} info={info} />}
    </View>
  );
}

const styles = StyleSheet.create({ levels: { flexGrow: 1 } });
