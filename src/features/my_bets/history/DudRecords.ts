import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { isSameList } from "@/core/state/isSameList";

type ChangeSelection = (selection: DudRecordSelection) => DudRecordSelection;

/**
 * The bets of a list. `ids` only changes when bets are added, removed or reordered. A bet is replaced by
 * a new object when anything about it changes.
 */
export class DudRecords {
  /** The newest first. */
  ids: readonly number[] = [];
  private byId = new Map<number, DudRecord>();

  find(id: number): DudRecord | undefined {
    return this.byId.get(id);
  }

  get all(): readonly DudRecord[] {
    return [...this.byId.values()];
  }

  /** Replaces the list. Bets that stay in it keep their scores, which the new list doesn't have. */
  replaceAll(bets: readonly DudRecord[]) {
    const sorted = [...bets].sort((a, b) => b.dateTime - a.dateTime || b.id - a.id);
    this.byId = new Map(sorted.map((bet) => [bet.id, keepScores(bet, this.find(bet.id))]));
    const ids = [...this.byId.keys()];
    if (ids.length !== this.ids.length || ids.some((id, place) => id !== this.ids[place])) {
      this.ids = ids;
    }
  }

  /** Does nothing if the bet isn't in the list. */
  change(id: number, changes: Partial<DudRecord>) {
    const bet = this.find(id);
    if (bet) this.byId.set(id, { ...bet, ...changes });
  }

  /** `change` must return the same object for an unchanged selection. */
  changeSelections(change: ChangeSelection) {
    for (const bet of this.all) this.byId.set(bet.id, withSelections(bet, change));
  }
}

function withSelections(bet: DudRecord, change: ChangeSelection): DudRecord {
  const selections = bet.selections.map(change);
  return isSameList(selections, bet.selections) ? bet : { ...bet, selections };
}

function keepScores(bet: DudRecord, known: DudRecord | undefined): DudRecord {
  if (!known) return bet;
  return withSelections(bet, (selection) => {
    const before = known.selections.find(({ gameId }) => gameId === selection.gameId);
    if (!before) return selection;
    const { score, isMatchFinished, matchInfo } = before;
    return { ...selection, score, isMatchFinished, matchInfo: selection.matchInfo ?? matchInfo };
  });
}
