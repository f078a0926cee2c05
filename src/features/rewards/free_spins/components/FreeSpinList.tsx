/*
 * Shows one of the two lists of free spins, chosen by `list`, and reloads it when its page gains
 * focus. The value and the status are read through separate selectors of the bonuses controller,
 * then passed to the list, which draws a card for each item. Status and emptiness together form
 * the key of the switcher around it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { TopAlignedSwitcher } from "@/ui_kit/frames/TopAlignedSwitcher";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { BonusesController } from "../../BonusesController";
import { emptyBonuses } from "../../bonuses/components/emptyBonuses";
import { useReloadOnFocus } from "../../bonuses/components/useReloadOnFocus";
import type { FreeSpinBonus } from "../FreeSpinBonus";
import { FreeSpinCard } from "./FreeSpinCard";

interface Props {
  readonly list: "unclaimed" | "activated";
}

/** The player's free spins: those to claim, or those to play. */
export function FreeSpinList({ list }: Props) {
  // `load` is taken off its resource and called on its own, by the focus hook and by a refresh, so
  // it must not depend on being called as a method. It reloads just this list, not the other one.
  const { load } = useController(BonusesController).freeSpins[list];
  const spins = useController(BonusesController, ({ freeSpins }) => freeSpins[list].value);
  const status = useController(BonusesController, ({ freeSpins }) => freeSpins[list].status);
  useReloadOnFocus(load);
  return (
    <TopAlignedSwitcher contentKey={findLoadState(status, spins.length === 0)}>
      <FilteredList
        top={null}
        filter={undefined}
        status={status}
        items={spins}
        keyOf={keyOf}
        renderItem={renderItem}
        skeleton={<FreeSpinsSkeleton withButton={list === "unclaimed"} />}
        empty={emptyBonuses()}
        errorTitle={translate("BONUSES.FREE_SPINS.ERROR")}
        onRefresh={load}
      />
    </TopAlignedSwitcher>
  );
}

/**
 * This and `renderItem` stand outside the component, so they stay the same functions from one
 * render to the next. Created inside, they would be new props each time.
 */
const keyOf = ({ id }: FreeSpinBonus) => String(id);

const renderItem = ({ item }: { readonly item: FreeSpinBonus }) => <FreeSpinCard spins={item} />;

interface SkeletonProps {
  /** Free spins that can be claimed have a button at the end of their card. */
  readonly withButton: boolean;
}

/**
 * The blocks repeat the measures of `FreeSpinCard`: a picture of 112 by 88, with 8 as padding and
 * gap. Change both together, or the content will jump when the cards replace the skeleton.
 */
const FreeSpinsSkeleton = ({ withButton }: SkeletonProps) => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(3, () => (
      <View style={styles.card}>
        <Row>
          <SkeletonBlock width={112} height={88} radius={5} />
          <View style={styles.lines}>
            <SkeletonBlock width={80} height={18} radius={3} />
            <SkeletonBlock width={160} height={14} radius={3} />
            <SkeletonBlock width={130} height={12} radius={3} />
          </View>
        </Row>
        {withButton && <SkeletonBlock height={40} radius={5} />}
      </View>
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({
  skeleton: { gap: 0 },
  card: { gap: 8, padding: 8 },
  lines: { gap: 8 },
});
