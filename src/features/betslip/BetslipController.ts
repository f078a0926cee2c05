import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** One outcome that the player picked. */
export interface BetslipSelection {
  readonly eventId: number;
  readonly marketId: number;
  readonly gameId: number;
  /** At the moment of the tap. */
  readonly price: number;
}

/** What the player is about to bet on. */
export class BetslipController extends ChangeNotifier {
  selections: readonly BetslipSelection[] = [];
  private eventIds: ReadonlySet<number> = new Set();

  /** Hundreds of prices on a screen ask this at each change. */
  isSelected(eventId: number): boolean {
    return this.eventIds.has(eventId);
  }

  addSelection(selection: BetslipSelection) {
    if (!this.isSelected(selection.eventId)) this.keep([...this.selections, selection]);
  }

  removeSelection(eventId: number) {
    this.keep(this.selections.filter((selection) => selection.eventId !== eventId));
  }

  /** What a tap on a price does: it picks it, or takes it back. */
  toggleSelection(selection: BetslipSelection) {
    if (this.isSelected(selection.eventId)) this.removeSelection(selection.eventId);
    else this.addSelection(selection);
  }

  private keep(selections: readonly BetslipSelection[]) {
    this.selections = selections;
    this.eventIds = new Set(selections.map(({ eventId }) => eventId));
    this.notify();
  }
}
