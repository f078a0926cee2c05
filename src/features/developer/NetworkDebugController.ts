import type { NetworkLog } from "@/core/backend/NetworkLog";
import { type NetworkLogEntry, summaryOf } from "@/core/backend/NetworkLogEntry";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Shows testers the network log. */
export class NetworkDebugController extends ChangeNotifier {
  isOldestFirst = false;
  isSearching = false;
  searchText = "";
  /** Whether the log lies over the running app. */
  isOverApp = false;
  /** The entry that is open. */
  entry?: NetworkLogEntry;

  private held?: readonly NetworkLogEntry[];

  // Caches the texts to search: each search reads them all, and dozens of entries come in a second.
  private readonly texts = new WeakMap<NetworkLogEntry, string>();

  constructor(
    readonly log: NetworkLog,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.forget() }));
  }

  /**
   * Clears the log on logout: even without names and amounts, it tells which games the player looked at,
   * and what they bet on.
   */
  private forget() {
    this.log.clear();
    this.held = undefined;
    this.searchText = "";
    this.show();
  }

  readonly turnOrder = () => {
    this.isOldestFirst = !this.isOldestFirst;
    this.notify();
  };

  /** Closing the search also clears its text: a hidden filter would only confuse. */
  readonly toggleSearch = () => {
    this.isSearching = !this.isSearching;
    this.searchText = "";
    this.notify();
  };

  readonly search = (text: string) => {
    this.searchText = text;
    this.notify();
  };

  readonly toggleOverApp = () => {
    this.isOverApp = !this.isOverApp;
    this.entry = undefined;
    this.notify();
    if (this.isOverApp) closeDrawerAndPopToRoot();
  };

  readonly show = (entry?: NetworkLogEntry) => {
    this.entry = entry;
    this.notify();
  };

  /** True while somebody has scrolled down to read. */
  setReading(isReading: boolean) {
    if (isReading === Boolean(this.held)) return;
    this.held = isReading ? this.log.entries : undefined;
    this.notify();
  }

  /** A snapshot for the reader: otherwise, dozens of new entries a second would push the list away. */
  get heldEntries() {
    return this.isOldestFirst ? undefined : this.held;
  }

  /** The entries that match the search, in the chosen order. */
  listEntries(entries: readonly NetworkLogEntry[]): readonly NetworkLogEntry[] {
    const wanted = this.searchText.toLowerCase();
    const found = wanted ? entries.filter((entry) => this.textOf(entry).includes(wanted)) : entries;
    return this.isOldestFirst ? found : [...found].reverse();
  }

  private textOf(entry: NetworkLogEntry): string {
    const known = this.texts.get(entry) ?? summaryOf(entry).toLowerCase();
    this.texts.set(entry, known);
    return known;
  }
}
