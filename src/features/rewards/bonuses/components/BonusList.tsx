/*
 * Lists the player's bonuses of one product, sport or casino, as cards. A table holds what differs
 * between the two: where the list is found, how it's loaded and how a row is drawn. The component
 * subscribes to the list's value and status, and reloads on focus and on a pull.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { TopAlignedSwitcher } from "@/ui_kit/frames/TopAlignedSwitcher";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { BonusesController } from "../../BonusesController";
import { type Bonus, bonusKey } from "../Bonus";
import { BonusCard } from "./BonusCard";
import { emptyBonuses } from "./emptyBonuses";
import { useReloadOnFocus } from "./useReloadOnFocus";

interface Row {
  readonly item: Bonus;
}

/**
 * `renderItem` is defined here and not in the component, so it stays the same function on each
 * render. It reads `seenAt`, declared further down, which works because no row is drawn before the
 * module has loaded.
 */
const lists = {
  sport: {
    find: ({ sportBonuses }: BonusesController) => sportBonuses,
    load: ({ sportBonuses }: BonusesController) => sportBonuses.load(),
    renderItem: ({ item }: Row) => <BonusCard bonus={item} seen={seenAt.sport} />,
  },
  casino: {
    find: ({ casinoBonuses }: BonusesController) => casinoBonuses,
    // Goes through the controller and not through the list's own `load`, as `BonusContent` does.
    load: (bonuses: BonusesController) => bonuses.loadCasinoBonuses(),
    renderItem: ({ item }: Row) => <BonusCard bonus={item} seen={seenAt.casino} />,
  },
};

/** Constant objects, so that the memoised cards don't re-render. */
const seenAt = {
  sport: { place: "sport", location: "sport" },
  casino: { place: "casino", location: "casino" },
} as const;

interface Props {
  readonly product: "sport" | "casino";
}

/** The player's bonuses of one product. */
export function BonusList({ product }: Props) {
  const { find, load, renderItem } = lists[product];
  const controller = useController(BonusesController);
  // Value and status are selected separately, so each is compared by itself.
  const bonuses = useController(BonusesController, (it) => find(it).value);
  const status = useController(BonusesController, (it) => find(it).status);
  // Serves both the focus and the pull, so the two can't drift apart.
  const reload = () => load(controller);
  useReloadOnFocus(reload);
  // The switcher's key depends on the status and on whether there are bonuses, not on which ones.
  return (
    <TopAlignedSwitcher contentKey={findLoadState(status, bonuses.length === 0)}>
      <FilteredList
        top={null}
        filter={undefined}
        status={status}
        items={bonuses}
        keyOf={bonusKey}
        renderItem={renderItem}
        skeleton={<FilteredListSkeleton count={6} />}
        empty={emptyBonuses()}
        errorTitle={translate("BONUSES.ERROR_PAGE.TITLE")}
        onRefresh={reload}
      />
    </TopAlignedSwitcher>
  );
}
