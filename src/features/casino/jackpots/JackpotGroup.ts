import type { Jackpot } from "./Jackpot";

/**
 * Jackpots by id; `undefined` if only the id has arrived. The ids are text, since the feed sends the
 * same one as a number or as text.
 */
export type Jackpots = ReadonlyMap<string, Jackpot | undefined>;

/** Jackpots that the feed lists together. Each keeps its last state until an update arrives. */
export class JackpotGroup {
  /** `undefined` for jackpots of which only the id has arrived. */
  private readonly all = new Map<string, Jackpot | undefined>();
  /** The latest update of each jackpot, parsed only in `read`: most are replaced before that. */
  private readonly updates = new Map<string, () => Jackpot>();
  private readonly listed = new Set<string>();
  private listsToCome = 0;
  private isMissingList = false;

  /** Call it before requesting the lists. Together they hold all jackpots of the group. */
  expect(lists: number) {
    this.listed.clear();
    this.listsToCome = lists;
    this.isMissingList = false;
  }

  /**
   * Adds a list; `undefined` if its request failed. Once all lists have arrived, removes the jackpots
   * that aren't on any of them.
   */
  take(list?: Jackpots) {
    this.listsToCome -= 1;
    if (!list) this.isMissingList = true;
    for (const [id, jackpot] of list ?? []) {
      this.listed.add(id);
      if (jackpot) this.updates.delete(id);
      this.all.set(id, jackpot ?? this.all.get(id));
    }
    if (this.listsToCome !== 0 || this.isMissingList) return;
    for (const id of this.all.keys()) if (!this.listed.has(id)) this.all.delete(id);
  }

  /** Returns "first" if only the jackpot's id was known before; `undefined` if no list has it. */
  update(id: string, read: () => Jackpot): "first" | "next" | undefined {
    if (!this.all.has(id)) return undefined;
    this.updates.set(id, read);
    return this.all.get(id) ? "next" : "first";
  }

  get hasLists() {
    return this.listsToCome <= 0 && !this.isMissingList;
  }

  get status() {
    if (this.isMissingList) return "error";
    return this.hasLists && [...this.all.values()].every(Boolean) ? "loaded" : "loading";
  }

  /** Parses the pending updates, and returns a snapshot. */
  read(): Jackpots {
    for (const [id, read] of this.updates) if (this.all.has(id)) this.all.set(id, read());
    this.updates.clear();
    return new Map(this.all);
  }

  find(isMeant: (id: string, jackpot: Jackpot) => boolean): [string, Jackpot] | undefined {
    for (const [id, jackpot] of this.all) if (jackpot && isMeant(id, jackpot)) return [id, jackpot];
    return undefined;
  }
}
