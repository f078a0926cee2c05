import type { Json } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import type { Schema } from "../parsing/schemas";
import type { ContentAudience, ContentPlayer } from "./ContentAudience";
import { fetchCmsList } from "./fetchCmsList";

/** Keeps answers for the next run. */
interface AnswerCache<Place> {
  /** Nothing when there was none. */
  read(place: Place): readonly Json[] | undefined;
  save(place: Place, raw: readonly Json[]): void;
}

interface ContentSource<Place, Item> {
  /** Nothing where the site has no such content. */
  readonly addressOf: (place: Place) => string | undefined;
  /** Whether "not found" counts as a failure, and not as an empty list. */
  readonly mustExist?: boolean;
  /** Whether the site says that there is something. What isn't found elsewhere won't come later. */
  readonly isNamed?: (place: Place) => boolean;
  readonly read: Schema<readonly Item[]>;
  readonly last: AnswerCache<Place>;
}

interface ContentList<Item> {
  /** The audience's edition for which it was asked. */
  revision?: number;
  /** Neither this run nor the last one had an answer. */
  isUnknown: boolean;
  /** The last request had no answer. */
  hasFailed?: boolean;
  /** How long the service was left in peace last, while it has nothing to say. */
  pause?: number;
  /** The answer as text, to tell whether the next one brings anything new. */
  text: string;
  items: readonly Item[];
  /** What this player sees of the items. */
  shown: readonly Item[];
  player?: ContentPlayer;
}

const isNotFound = (error: unknown) => error instanceof HttpError && error.status === 404;

/**
 * Lists of content, one for each place of the app. A place has what the last run had until the
 * service answers, and keeps it when the service doesn't. It is asked for when a view first reads
 * it, and again by the next read after whatever gives the audience another edition: so nobody waits
 * for places that nobody looks at.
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

  /** Whether nobody can know yet what will stand there. */
  protected isUnknown(place: Place): boolean {
    return this.find(place).isUnknown;
  }

  /** Whether the service didn't answer when it was last asked. */
  hasFailed(place: Place): boolean {
    return this.find(place).hasFailed === true;
  }

  /** Somebody comes back to a place. What hasn't come yet is asked for at once, and in short pauses. */
  retry(place: Place) {
    const list = this.lists.get(place);
    if (list?.pause === undefined) return;
    list.pause = undefined;
    this.load(place, list);
  }

  /** Asks again at once, for whoever sees that something is missing. */
  reload(place: Place) {
    const list = this.find(place);
    list.isUnknown ||= list.hasFailed === true && list.items.length === 0;
    list.hasFailed = false;
    this.load(place, list);
    this.notify();
  }

  /** The same list until something changes in it. */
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

  /** What the player of the moment sees. */
  protected select(items: readonly Item[]): readonly Item[] {
    return items;
  }

  private find(place: Place): ContentList<Item> {
    const list = this.lists.get(place) ?? this.recall(place);
    if (list.revision !== this.audience.revision) {
      list.revision = this.audience.revision;
      // Views read while they are drawn, when nothing else may change.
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
      // It may be in another language by now. The next read asks again.
      if (list.revision !== this.audience.revision) return;
      this.take(place, list, found ?? []);
      list.hasFailed = false;
      if (found) list.pause = undefined;
      else this.loadLater(place, list);
    } catch (error) {
      if (request.signal.aborted) return;
      log("cms", `No content for "${place}": ${error}`);
      list.hasFailed = true;
      const isNamed = this.source.isNamed?.(place) ?? true;
      if (isNamed || !isNotFound(error)) this.loadLater(place, list);
    } finally {
      dispose();
    }
    list.isUnknown = false;
    this.notify();
  }

  /** Undefined where the service knows of nothing there, and needn't: it may have lost it for a while. */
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
    // Also what isn't new: it may be the first answer in this language.
    this.source.last.save(place, raw);
  }
}
