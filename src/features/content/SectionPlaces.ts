import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

export interface DrawnSection {
  readonly id: string;
  /** Its least height; undefined while it has no place. */
  readonly room: number | undefined;
}

/**
 * Why those below wait for a section no longer than a second: they know where they will stand ("skeleton": what
 * it draws meanwhile is as high as its content), or matter more ("aside").
 */
export type ShortWait = "skeleton" | "aside";

interface Place {
  /** Whether it can't know yet what it will show. */
  isWaiting: boolean;
  shortWait?: ShortWait;
  /** It has waited so long that nobody counts on it to fill the page. */
  isSlow: boolean;
  /** It has waited so long that others no longer wait for it. */
  isLate: boolean;
  /** Of what it shows; undefined until it has been measured. */
  height?: number;
  /** It stands in the column. Others are drawn, but take no space and can't be seen. */
  isTaken: boolean;
  /** So much room it had for what is gone, or never came. It goes when nobody sees what that moves. */
  gap: number;
}

/** Which part of the column the player sees. */
interface Sight {
  readonly top: number;
  readonly height: number;
}

interface Options {
  /** They keep the heights for the next run. Without them, each section waits for those above it. */
  readonly preferences?: Preferences;
  readonly storageKey?: string;
  /** The section that the page is for: the page waits for it, and for the others no longer than `firstLook`. */
  readonly main?: string;
}

/** As long as an answer may take before the sections below show without it. */
const timeout = 5000;
const usualWait = 1000;
const firstLook = 300;
/** What is unknown counts as so high. */
const usualHeight = 200;

/**
 * Which sections stand where on a page of many, such as home. Their contents arrive in any order, but
 * nothing that the player looks at moves for them: a section keeps the room that it had in the last
 * run, or those below wait for it. What comes too late takes its place when nobody sees what it moves.
 */
export class SectionPlaces extends ChangeNotifier {
  /** Sections that are drawn: those in sight, and as much again below. */
  column: readonly DrawnSection[] = [];
  /** Whether they end on the first screen. */
  isShort = true;
  /** Whether sections are on their way that have no place yet. */
  hasMore = true;
  private drawn: readonly string[] = [];
  private readonly places = new Map<string, Place>();
  /** By section, as high as they were last, in this run or in the one before. */
  private kept: ReadonlyMap<string, number>;
  private sight: Sight = { top: 0, height: 800 };
  private isSeen = true;
  /** By then, what lies below the screen is drawn, too. */
  private isFirstLookOver = false;
  /** Whether sections can have their places. It's decided for all when the main one is there. */
  private isDecided: boolean;
  readonly main?: string;
  private readonly preferences?: Preferences;
  private readonly storageKey: string;

  constructor(
    private readonly order: readonly string[],
    { preferences, storageKey = "", main }: Options = {},
  ) {
    super();
    this.preferences = preferences;
    this.storageKey = storageKey;
    this.main = main;
    this.isDecided = main === undefined;
    const heights = Object.entries(preferences?.readObject(storageKey) ?? {});
    this.kept = new Map(
      heights.flatMap(([id, height]) => (typeof height === "number" ? [[id, height]] : [])),
    );
    this.drawMore(0);
    this.column = this.drawn.map((id) => ({ id, room: undefined }));
  }

  start() {
    this.own(
      after(firstLook, () => {
        this.isFirstLookOver = true;
        this.arrange();
      }),
    );
  }

  /** A section is there, and has said whether it waits. */
  add(id: string) {
    this.placeOf(id);
    this.arrange();
  }

  /** It can't know yet what it will show. */
  wait(id: string, shortWait?: ShortWait) {
    const place = this.placeOf(id);
    if (place.isWaiting) return;
    const change = (changes: Partial<Place>) => {
      Object.assign(place, changes);
      this.arrange();
    };
    const giveUp = () => change({ isLate: true });
    const askNext = () => {
      this.own(after(timeout - usualWait, giveUp), id);
      change({ isSlow: true });
    };
    this.own(after(usualWait, askNext), id);
    change({ isWaiting: true, shortWait, isSlow: false, isLate: false });
  }

  /** Now it does, and is so high. */
  settle(id: string, height: number) {
    const place = this.placeOf(id);
    this.disposeOwned(id);
    place.gap = this.spaceOf(id);
    place.isWaiting = false;
    place.height = undefined;
    this.setHeight(id, height);
  }

  setHeight(id: string, height: number) {
    const place = this.placeOf(id);
    if (place.height === height) return;
    place.gap = height === 0 ? this.spaceOf(id) : 0;
    place.height = height;
    this.own(
      after(1000, () => this.keepHeights()),
      "keeping",
    );
    this.arrange();
  }

  setSight(sight: Partial<Sight>) {
    this.sight = { ...this.sight, ...sight };
    this.arrange();
  }

  setSeen(isSeen: boolean) {
    this.isSeen = isSeen;
    this.arrange();
  }

  /** Where to scroll the page to while nobody sees it: there, players find what they left. */
  get topToKeep(): number | undefined {
    return this.isSeen ? undefined : this.sight.top;
  }

  private get fold(): number {
    return this.sight.top + this.sight.height;
  }

  private placeOf(id: string): Place {
    const place = this.places.get(id) ?? {
      isWaiting: false,
      isSlow: false,
      isLate: false,
      isTaken: false,
      gap: 0,
    };
    this.places.set(id, place);
    return place;
  }

  private arrange() {
    const { isShort: wasShort, hasMore: hadMore } = this;
    const tops = this.isSeen || this.sight.top === 0 ? [] : this.topsInSight();
    this.isDecided ||= this.canDecide();
    let top = 0;
    let passed = 0;
    for (const [index, id] of this.drawn.entries()) {
      // Nothing can push the first one.
      if (index > 0 && !this.isDecided) break;
      const place = this.places.get(id);
      const isFree = this.isFreeAt(top, index);
      if (place && isFree) place.gap = 0;
      if (place && this.isEmpty(id, place)) place.isTaken = false;
      else if (place) place.isTaken ||= isFree;
      const isHeldBack = !place || this.holdsBack(id, place, top);
      top += this.spaceOf(id);
      if (isHeldBack) break;
      passed++;
    }
    const left = tops.find(([id]) => this.spaceOf(id) > 0);
    if (left) this.sight = { ...this.sight, top: this.sight.top + this.topOf(left[0]) - left[1] };
    this.drawMore(passed);
    this.isShort = top < this.sight.height;
    this.hasMore = passed < this.drawn.length;
    const column = this.drawn.map((id) => ({ id, room: this.roomOf(id) }));
    const hasSameEnd = this.isShort === wasShort && this.hasMore === hadMore;
    if (hasSameEnd && isSame(column, this.column)) return;
    this.column = column;
    this.notify();
  }

  /** Whether the main section is there, or so late that the page begins without it. */
  private canDecide(): boolean {
    const above = this.order.slice(0, this.order.indexOf(this.main ?? ""));
    const isComplete = this.isFirstLookOver || above.every((id) => this.isKnown(id));
    const isMainLate = this.places.get(this.main ?? "")?.isLate === true;
    return isMainLate || (isComplete && this.isKnown(this.main));
  }

  private isKnown(id = ""): boolean {
    const place = this.places.get(id);
    return place?.height !== undefined && !place.isWaiting;
  }

  /** Others no longer wait for it. They always do for the main one. */
  private isGivenUp(id: string, { isLate, isSlow, shortWait }: Place): boolean {
    if (this.main !== undefined) return this.isFirstLookOver && id !== this.main;
    return isLate || (isSlow && shortWait === "aside");
  }

  /** Nothing to show, and nothing to wait for. */
  private isEmpty(id: string, place: Place): boolean {
    if (place.height !== 0 || place.gap > 0) return false;
    const isGivenUp = this.isGivenUp(id, place);
    return !place.isWaiting || !(this.kept.get(id) ?? (isGivenUp ? 0 : usualHeight));
  }

  /** Whether something new can stand there without moving what is in sight. */
  private isFreeAt(top: number, index: number): boolean {
    if (!this.isSeen || top >= this.fold) return true;
    return !this.drawn.slice(index + 1).some((id) => this.spaceOf(id) > 0);
  }

  /** While nobody knows how high it will be, what comes below has no place either. */
  private holdsBack(id: string, place: Place, top: number): boolean {
    if (!place.isWaiting || this.isGivenUp(id, place)) return false;
    // In a moment it may be known that there's nothing to come.
    const skeleton = place.shortWait === "skeleton" && place.isSlow ? place.height : undefined;
    const room = this.kept.get(id) ?? skeleton;
    // What ends below the screen can take its time with the exact height.
    return room === undefined || (room > 0 && top + room >= this.fold);
  }

  private roomOf(id: string): number | undefined {
    const place = this.places.get(id);
    if (!place?.isTaken) return undefined;
    const kept = place.isWaiting ? (this.kept.get(id) ?? 0) : 0;
    // What is there holds its own place: should it vanish, there is no time to ask.
    return Math.max(place.gap, place.height ?? 0, kept);
  }

  private spaceOf(id: string): number {
    return this.roomOf(id) ?? 0;
  }

  private topOf(id: string): number {
    const above = this.drawn.slice(0, this.drawn.indexOf(id));
    return above.reduce((top, each) => top + this.spaceOf(each), 0);
  }

  /** Of the sections that end below the upper edge of the screen. */
  private topsInSight(): readonly (readonly [id: string, top: number])[] {
    const tops = this.drawn.map((id) => [id, this.topOf(id)] as const);
    return tops.filter(([id, top]) => top + this.spaceOf(id) > this.sight.top);
  }

  /** Those that nothing holds back fill the page as they stand, the others as they probably will. */
  private drawMore(passed: number) {
    const wanted = this.fold + (this.isFirstLookOver ? this.sight.height : 0);
    const needed = this.order.indexOf(this.main ?? "") + 1;
    let count = 0;
    for (let height = 0; count < needed || height < wanted; count++) {
      if (count === this.order.length) break;
      const id = this.order[count]!;
      height += count < passed ? this.spaceOf(id) : this.likelyHeightOf(id);
    }
    if (count > this.drawn.length) this.drawn = this.order.slice(0, count);
  }

  private likelyHeightOf(id: string): number {
    const place = this.places.get(id);
    if (place?.isWaiting && place.isSlow) return 0;
    return (place?.isWaiting ? undefined : place?.height) ?? this.kept.get(id) ?? usualHeight;
  }

  private keepHeights() {
    const heights = new Map(this.kept);
    for (const [id, { height, isWaiting }] of this.places) {
      if (height !== undefined && !isWaiting) heights.set(id, height);
    }
    this.kept = heights;
    this.preferences?.saveObject(this.storageKey, Object.fromEntries(heights));
  }
}

const isSame = (column: readonly DrawnSection[], before: readonly DrawnSection[]): boolean =>
  column.length === before.length &&
  column.every(({ room }, index) => room === before[index]?.room);
