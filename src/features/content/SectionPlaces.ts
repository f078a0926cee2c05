import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

export interface RenderedSection {
  readonly id: string;
  /** The section's minimum height; `undefined` while it has no place in the column. */
  readonly room: number | undefined;
}

/**
 * Why the sections below a loading one wait for it no longer than a second. "skeleton": its skeleton is
 * as high as its content, so their positions are known. "aside": the sections below matter more.
 */
export type ShortWait = "skeleton" | "aside";

interface Place {
  /** Whether the section is still loading, and can't know what it will show. */
  isWaiting: boolean;
  shortWait?: ShortWait;
  /** Loading for longer than `usualWait`: it no longer counts as filling the page. */
  isSlow: boolean;
  /** Loading for longer than `timeout`: the sections below no longer wait for it. */
  isLate: boolean;
  /** The height of its content; `undefined` until it has been measured. */
  height?: number;
  /** Whether it has its place in the column. Without one, it's rendered invisibly and takes no space. */
  isTaken: boolean;
  /** Room left by content that is gone, or never came. It closes once that moves nothing visible. */
  gap: number;
}

/** The visible part of the column. */
interface Viewport {
  readonly top: number;
  readonly height: number;
}

interface Options {
  /**
   * Where the sections' heights are stored for the next start of the app. Without them, each section
   * waits for those above it.
   */
  readonly preferences?: Preferences;
  readonly storageKey?: string;
  /**
   * The page's most important section. The page waits for it, but for other sections no longer than
   * `firstLook`.
   */
  readonly main?: string;
}

/** In ms. After `timeout`, the sections below a loading one show without it. */
const timeout = 5000;
const usualWait = 1000;
const firstLook = 300;
/** The assumed height of a section that was never measured. */
const usualHeight = 200;

/**
 * Lays out a page of many sections, such as home. Sections load in any order, but must not move what the
 * player already sees. So a loading section reserves the height that it had when the app last ran;
 * without such a height, the sections below wait for it. One that loads too late appears once that moves
 * nothing visible.
 */
export class SectionPlaces extends ChangeNotifier {
  /** The rendered sections: the visible ones, and as much again below. */
  column: readonly RenderedSection[] = [];
  /** Whether the rendered sections fill less than one screen. */
  isShort = true;
  /** Whether sections are still loading that have no place yet. */
  hasMore = true;
  private rendered: readonly string[] = [];
  private readonly places = new Map<string, Place>();
  /** The last height of each section. At first, those stored when the app last ran. */
  private storedHeights: ReadonlyMap<string, number>;
  private viewport: Viewport = { top: 0, height: 800 };
  private isPageVisible = true;
  /** Whether `firstLook` is over. Then sections below the screen are rendered, too. */
  private isFirstLookOver = false;
  /**
   * Whether sections can have their places. It's decided for all at once, when the main one has loaded.
   */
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
    this.storedHeights = new Map(
      heights.flatMap(([id, height]) => (typeof height === "number" ? [[id, height]] : [])),
    );
    this.renderMore(0);
    this.column = this.rendered.map((id) => ({ id, room: undefined }));
  }

  start() {
    this.own(
      after(firstLook, () => {
        this.isFirstLookOver = true;
        this.arrange();
      }),
    );
  }

  /** Call it once a section has mounted, and has said whether it's loading. */
  add(id: string) {
    this.placeOf(id);
    this.arrange();
  }

  /** The section is loading, and can't know yet what it will show. */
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

  /** The section has loaded, and its content has this height. */
  settle(id: string, height: number) {
    const place = this.placeOf(id);
    this.disposeOwned(id);
    place.gap = this.spaceOf(id);
    place.isWaiting = false;
    place.height = undefined;
    this.setHeight(id, height);
  }

  /** Returns whether that may have moved visible sections. */
  setHeight(id: string, height: number): boolean {
    const place = this.placeOf(id);
    if (place.height === height) return false;
    const isVisible = this.isPageVisible && place.isTaken && this.topOf(id) < this.fold;
    place.gap = height === 0 ? this.spaceOf(id) : 0;
    place.height = height;
    this.own(
      after(1000, () => this.storeHeights()),
      "storing",
    );
    this.arrange();
    return isVisible;
  }

  setViewport(viewport: Partial<Viewport>) {
    this.viewport = { ...this.viewport, ...viewport };
    this.arrange();
  }

  setPageVisible(isPageVisible: boolean) {
    this.isPageVisible = isPageVisible;
    this.arrange();
  }

  /** The scroll position to restore while the page is hidden: players then find what they left. */
  get topToKeep(): number | undefined {
    return this.isPageVisible ? undefined : this.viewport.top;
  }

  private get fold(): number {
    return this.viewport.top + this.viewport.height;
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
    const tops = this.isPageVisible || this.viewport.top === 0 ? [] : this.visibleTops();
    this.isDecided ||= this.canDecide();
    let top = 0;
    let passed = 0;
    for (const [index, id] of this.rendered.entries()) {
      // The first section can be placed at once: there's none above that could move it.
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
    if (left)
      this.viewport = { ...this.viewport, top: this.viewport.top + this.topOf(left[0]) - left[1] };
    this.renderMore(passed);
    this.isShort = top < this.viewport.height;
    this.hasMore = passed < this.rendered.length;
    const column = this.rendered.map((id) => ({ id, room: this.roomOf(id) }));
    const hasSameEnd = this.isShort === wasShort && this.hasMore === hadMore;
    if (hasSameEnd && isSame(column, this.column)) return;
    this.column = column;
    this.notify();
  }

  /**
   * Whether the main section and those above it have loaded, or the main one is so late that the page
   * begins without it.
   */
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

  /**
   * Whether the sections below have stopped waiting for this one. They never stop waiting for the main
   * section.
   */
  private isGivenUp(id: string, { isLate, isSlow, shortWait }: Place): boolean {
    if (this.main !== undefined) return this.isFirstLookOver && id !== this.main;
    return isLate || (isSlow && shortWait === "aside");
  }

  /** Nothing to show, and nothing to wait for. */
  private isEmpty(id: string, place: Place): boolean {
    if (place.height !== 0 || place.gap > 0) return false;
    const isGivenUp = this.isGivenUp(id, place);
    return !place.isWaiting || !(this.storedHeights.get(id) ?? (isGivenUp ? 0 : usualHeight));
  }

  /** Whether a section can appear at this position without moving what is visible. */
  private isFreeAt(top: number, index: number): boolean {
    if (!this.isPageVisible || top >= this.fold) return true;
    return !this.rendered.slice(index + 1).some((id) => this.spaceOf(id) > 0);
  }

  /** Whether the sections below can't be placed yet, because this one's height isn't known. */
  private holdsBack(id: string, place: Place, top: number): boolean {
    if (!place.isWaiting || this.isGivenUp(id, place)) return false;
    // The skeleton's height counts only after a second: before that, the section may turn out to be
    // empty.
    const skeleton = place.shortWait === "skeleton" && place.isSlow ? place.height : undefined;
    const room = this.storedHeights.get(id) ?? skeleton;
    // If it ends below the screen, those after it aren't visible, and can wait for its exact height.
    return room === undefined || (room > 0 && top + room >= this.fold);
  }

  private roomOf(id: string): number | undefined {
    const place = this.places.get(id);
    if (!place?.isTaken) return undefined;
    const stored = place.isWaiting ? (this.storedHeights.get(id) ?? 0) : 0;
    // Loaded content reserves its height, too: if it vanishes, nothing may move before the next
    // `arrange`.
    return Math.max(place.gap, place.height ?? 0, stored);
  }

  private spaceOf(id: string): number {
    return this.roomOf(id) ?? 0;
  }

  private topOf(id: string): number {
    const above = this.rendered.slice(0, this.rendered.indexOf(id));
    return above.reduce((top, each) => top + this.spaceOf(each), 0);
  }

  /** The positions of the sections that end below the top of the screen. */
  private visibleTops(): readonly (readonly [id: string, top: number])[] {
    const tops = this.rendered.map((id) => [id, this.topOf(id)] as const);
    return tops.filter(([id, top]) => top + this.spaceOf(id) > this.viewport.top);
  }

  /**
   * Renders enough sections to fill the page. The first `passed` sections have their places, and count
   * with their real height; the others count with their likely one.
   */
  private renderMore(passed: number) {
    const wanted = this.fold + (this.isFirstLookOver ? this.viewport.height : 0);
    const needed = this.order.indexOf(this.main ?? "") + 1;
    let count = 0;
    for (let height = 0; count < needed || height < wanted; count++) {
      if (count === this.order.length) break;
      const id = this.order[count]!;
      height += count < passed ? this.spaceOf(id) : this.likelyHeightOf(id);
    }
    if (count > this.rendered.length) this.rendered = this.order.slice(0, count);
  }

  private likelyHeightOf(id: string): number {
    const place = this.places.get(id);
    if (place?.isWaiting && place.isSlow) return 0;
    return (
      (place?.isWaiting ? undefined : place?.height) ?? this.storedHeights.get(id) ?? usualHeight
    );
  }

  private storeHeights() {
    const heights = new Map(this.storedHeights);
    for (const [id, { height, isWaiting }] of this.places) {
      if (height !== undefined && !isWaiting) heights.set(id, height);
    }
    this.storedHeights = heights;
    this.preferences?.saveObject(this.storageKey, Object.fromEntries(heights));
  }
}

const isSame = (column: readonly RenderedSection[], before: readonly RenderedSection[]): boolean =>
  column.length === before.length &&
  column.every(({ room }, index) => room === before[index]?.room);
