import type { CouponTabItem } from "@/core/config/couponTabs";
import { isSameList } from "@/core/state/isSameList";
import type { BetslipSelection } from "../BetslipSelection";
import { type BetslipTabState, chooseTab, countGroups, offeredTabs } from "./BetslipTabState";
import type { DudBuilderMatches } from "./dudBuilderGroups";

interface Slip {
  readonly selections: readonly BetslipSelection[];
  readonly matches: DudBuilderMatches;
  readonly editedTab: CouponTabItem | undefined;
}

/** The selected tab: the player's choice, until other outcomes are picked. */
export class TabChoice {
  state: BetslipTabState;
  private picks: readonly number[] = [];
  private groupCount = 0;
  /**
   * Whether the tab was chosen for the current picks: by the player, or when a booked or placed bet was
   * loaded.
   */
  private isChosen = false;

  constructor() {
    const items = offeredTabs(0);
    this.state = { selected: items[0], items };
  }

  select({ tab }: CouponTabItem) {
    const { items } = this.state;
    const selected = items.find((item) => item.tab === tab);
    if (!selected) return;
    this.state = { selected, items };
    this.isChosen = true;
  }

  /** Returns whether the picks have changed. */
  follow({ selections, matches, editedTab }: Slip): boolean {
    const picks = selections.map(({ pickId }) => pickId);
    const groupCount = countGroups(selections, matches);
    const areOthers = !isSameList(picks, this.picks);
    // `groupCount` may still change without a new pick: whether outcomes of a game combine is only known
    // once they have loaded.
    if (areOthers) this.isChosen = false;
    const isOpen = areOthers || (!this.isChosen && groupCount !== this.groupCount);
    this.picks = picks;
    this.groupCount = groupCount;
    const items = offeredTabs(picks.length, editedTab);
    const { selected } = this.state;
    const current = items.find(({ tab }) => tab === selected.tab);
    const next =
      !current || isOpen ? chooseTab({ selected, items }, picks.length, groupCount) : current;
    if (next !== selected || !isSameList(items, this.state.items)) {
      this.state = { selected: next, items };
    }
    return areOthers;
  }
}
