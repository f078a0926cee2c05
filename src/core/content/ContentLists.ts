import type { Json } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import type { Schema } from "../parsing/schemas";
import type { ContentAudience, ContentPlayer } from "./ContentAudience";
import { fetchCmsList } from "./fetchCmsList";

/** Stores answers, to show them when the app starts again. */
interface AnswerCache<Place> {
  /** `undefined` if nothing is stored. */
  read(place: Place): readonly Json[] | undefined;
  save(place: Place, raw: readonly Json[]): void;
}

interface ContentSource<Place, Item> {
  /** `undefined` if the site has no such content. */
  readonly addressOf: (place: Place) => string | undefined;
  /** Whether "not found" counts as a failure, and not as an empty list. */
  readonly mustExist?: boolean;
  /**
   * With `mustExist`: whether the site's settings name content for this place. If not, a 404 is final:
   * it's no failure, and isn't retried.
   */
  readonly isNamed?: (place: Place) => boolean;
  readonly read: Schema<readonly Item[]>;
  readonly last: AnswerCache<Place>;
}

interface ContentList<Item> {
  /** The audience's revision that was last requested. */
  revision?: number;
  /** No items yet, and the request is still under way: there may be content or not. */
  isUnknown: boolean;
  /** The last request had no answer. */
  hasFailed?: boolean;
  /** No view has read it yet: see `loadAhead`. */
  isAhead?: boolean;
  /** Current backoff in ms, while the service has no answer or nothing to show. */
  pause?: number;
  /** The last answer as JSON, to detect changes. */
  text: string;
  items: readonly Item[];
  /** The items that the current player may see. */
  shown: readonly Item[];
  player?: ContentPlayer;
}

const isNotFound = (error: unknown) => error instanceof HttpError && error.status === 404;

/**
 * Lists of content, one for each place in the app. Until the service answers, a place shows the list
 * stored when the app last ran. It keeps that list if the request fails.
 *
 * Lazy: a list loads when a view first reads it, and reloads on the next read after the audience's
 * revision has changed. Places that nobody looks at cause no requests.
 */
export abstract class ContentLists<Place extends string, Item> extends ChangeNotifier {
  private readonly lists = new Map<Place, ContentList<Item>>();

  constructor(
    protected readonly audience: ContentAudience,
    private readonly source: ContentSource<Place, Item>,
  ) {
    super();
  }

  start() {
    this.own(this.audience.addListener(() => this.notify()));
  }

  /** Whether the place has nothing to show yet, and still waits for an answer. */
  protected isUnknown(place: Place): boolean {
    return this.find(place).isUnknown;
  }

  /** Whether the last request for this place failed. */
  hasFailed(place: Place): boolean {
    return this.find(place).hasFailed === true;
  }

  /** Whether the place has something to show, or its first answer. Sends no request. */
  isKnown(place: Place): boolean {
    return this.lists.get(place)?.isUnknown === false;
  }

  /**
   * Loads the list of a place that nobody looks at yet, unless one is stored. If that fails, it's as if
   * nobody had asked.
   */
  loadAhead(place: Place) {
    if (this.lists.has(place) || !this.recall(place).isUnknown) return;
    this.find(place).isAhead = true;
  }

  /**
   * For views that become visible again: if a retry is pending, loads at once and starts the backoff
   * anew.
   */
  retry(place: Place) {
    const list = this.lists.get(place);
    if (list?.pause === undefined) return;
    list.pause = undefined;
    this.load(place, list);
  }

  /**
   * For a "try again" button: reloads at once. Until the answer, a failed place without items counts as
   * unknown.
   */
  reload(place: Place) {
    const list = this.find(place);
    list.isUnknown ||= list.hasFailed === true && list.items.length === 0;
    list.hasFailed = false;
    this.load(place, list);
    this.notify();
  }

  /** The items that the current player may see. Returns the same array until one of them changes. */
  protected read(place: Place): readonly Item[] {
    const list = this.find(place);
    if (list.player !== this.audience.player) {
      list.player = this.audience.player;
      const shown = this.select(list.items);
      const isSame = shown.length === list.shown.length;
      if (!isSame || shown.some((item, index) => item !== list.shown[index])) list.shown = shown;
    }
    return list.shown;
  }

  /** Filters the items for the current player. */
  protected select(items: readonly Item[]): readonly Item[] {
    return items;
  }

  private find(place: Place): ContentList<Item> {
    const list = this.lists.get(place) ?? this.recall(place);
    list.isAhead = false;
    if (list.revision !== this.audience.revision) {
      list.revision = this.audience.revision;
      // Components read while they render, when no state may change.
      queueMicrotask(() => this.load(place, list));
    }
    return list;
  }

  private recall(place: Place): ContentList<Item> {
    const last = this.source.last.read(place);
    const items = this.source.read(last, place);
    const text = JSON.stringify(last ?? []);
    const list = { isUnknown: last === undefined, text, items, shown: items };
    this.lists.set(place, list);
    return list;
  }

  private async load(place: Place, list: ContentList<Item>) {
    const request = new AbortController();
    const dispose = this.own(() => request.abort(), place);
    try {
      const found = await this.fetch(place, request.signal);
      if (request.signal.aborted) return;
      // Ignore an answer for the former player, language or country. The next read loads again.
      if (list.revision !== this.audience.revision) return;
      this.take(place, list, found ?? []);
      list.hasFailed = false;
      if (found) list.pause = undefined;
      else this.loadLater(place, list);
    } catch (error) {
      if (request.signal.aborted) return;
      log("cms", `No content for "${place}": ${error}`);
      if (list.isAhead) return void this.lists.delete(place);
      const isNamed = this.source.isNamed?.(place) ?? true;
      list.hasFailed = isNamed || !isNotFound(error);
      if (list.hasFailed) this.loadLater(place, list);
    } finally {
      dispose();
    }
    list.isUnknown = false;
    this.notify();
  }

  /**
   * `undefined` after a 404 that is no failure. The service may have lost the content for a while, so
   * it's retried.
   */
  private async fetch(place: Place, signal: AbortSignal): Promise<readonly Json[] | undefined> {
    const { addressOf, mustExist } = this.source;
    const address = addressOf(place);
    if (!address) return [];
    try {
      return await fetchCmsList(address, signal, true);
    } catch (error) {
      if (!mustExist && isNotFound(error)) return undefined;
      throw error;
    }
  }

  private loadLater(place: Place, list: ContentList<Item>) {
    list.pause = nextBackoff(list.pause);
    this.own(
      after(list.pause, () => this.load(place, list)),
      place,
    );
  }

  private take(place: Place, list: ContentList<Item>, raw: readonly Json[]) {
    const text = JSON.stringify(raw);
    if (text !== list.text) {
      list.text = text;
      list.items = this.source.read(raw, place);
      list.player = undefined;
    }
    // Save an unchanged answer, too: it may be the first one in this language.
    this.source.last.save(place, raw);
  }
}
