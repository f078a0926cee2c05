import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { TopAlignedSwitcher } from "@/ui_kit/frames/TopAlignedSwitcher";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { BonusesController } from "../../BonusesController";
import { emptyBonuses } from "../../bonuses/components/emptyBonuses";
import { useFreshList } from "../../bonuses/components/useFreshList";
import type { FreeSpinBonus } from "../FreeSpinBonus";
import { FreeSpinCard } from "./FreeSpinCard";
import { FreeSpinsSkeleton } from "./FreeSpinsSkeleton";

interface Props {
  readonly list: "unclaimed" | "activated";
}

/** The player's free spins: those to claim, or those to play. */
export function FreeSpinList({ list }: Props) {
  const { load } = useController(BonusesController).freeSpins[list];
  const spins = useController(BonusesController, ({ freeSpins }) => freeSpins[list].value);
  const status = useController(BonusesController, ({ freeSpins }) => freeSpins[list].status);
  useFreshList(load);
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

const keyOf = ({ id }: FreeSpinBonus) => String(id);

const renderItem = ({ item }: { readonly item: FreeSpinBonus }) => <FreeSpinCard spins={item} />;
