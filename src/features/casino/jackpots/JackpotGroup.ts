import type { Jackpot } from "./Jackpot";

/** By their ids as texts: the feed writes the same one as a number here and as a text there. */
export type Jackpots = ReadonlyMap<string, Jackpot | undefined>;

/** Jackpots that the feed lists together. What is known of one stays until the next news of it. */
export class JackpotGroup {
  /** Those of which nothing but the id has come yet are undefined. */
  private readonly all = new Map<string, Jackpot | undefined>();
  /** The latest news of each, unread until somebody looks: most are out of date by then. */
  private readonly news = new Map<string, () => Jackpot>();
  private readonly listed = new Set<string>();
  private listsToCome = 0;
  private isMissingList = false;

  /** So many lists were asked for, which tell together what there is. */
  expect(lists: number) {
    this.listed.clear();
    this.listsToCome = lists;
    this.isMissingList = false;
  }

  /** Takes a list, or nothing for one that doesn't come. */
  take(list?: Jackpots) {
    this.listsToCome -= 1;
    if (!list) this.isMissingList = true;
    for (const [id, jackpot] of list ?? []) {
      this.listed.add(id);
      if (jackpot) this.news.delete(id);
      this.all.set(id, jackpot ?? this.all.get(id));
    }
    if (this.listsToCome !== 0 || this.isMissingList) return;
    for (const id of this.all.keys()) if (!this.listed.has(id)) this.all.delete(id);
  }

  /** Says whether this was the first that came of it, or nothing where no list has it. */
  update(id: string, news: () => Jackpot): "first" | "next" | undefined {
    if (!this.all.has(id)) return undefined;
    this.news.set(id, news);
    return this.all.get(id) ? "next" : "first";
  }

  get hasLists() {
    return this.listsToCome <= 0 && !this.isMissingList;
  }

  get status() {
    if (this.isMissingList) return "error";
    return this.hasLists && [...this.all.values()].every(Boolean) ? "loaded" : "loading";
  }

  /** As it is now. */
  read(): Jackpots {
    for (const [id, read] of this.news) if (this.all.has(id)) this.all.set(id, read());
    this.news.clear();
    return new Map(this.all);
  }

  find(isMeant: (id: string, jackpot: Jackpot) => boolean): [string, Jackpot] | undefined {
    for (const [id, jackpot] of this.all) if (jackpot && isMeant(id, jackpot)) return [id, jackpot];
    return undefined;
  }
}
