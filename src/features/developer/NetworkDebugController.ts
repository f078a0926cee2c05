import type { NetworkLog } from "@/core/backend/NetworkLog";
import { type NetworkLogEntry, summaryOf } from "@/core/backend/NetworkLogEntry";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** How testers look at what goes over the line. */
export class NetworkDebugController extends ChangeNotifier {
  isOldestFirst = false;
  isSearching = false;
  searchText = "";
  /** The log lies over the running app. */
  isOverApp = false;
  /** The one that is looked at as a whole. */
  entry?: NetworkLogEntry;

  private held?: readonly NetworkLogEntry[];

  // To search is to read all of them, and dozens come in a second.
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

  /** Even without names and amounts, it tells which games the player looked at, and what they bet on. */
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

  /** Nothing is left out that nobody can see the reason for. */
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

  /** Somebody has scrolled down to read. */
  setReading(isReading: boolean) {
    if (isReading === Boolean(this.held)) return;
    this.held = isReading ? this.log.entries : undefined;
    this.notify();
  }

  /** What is read stays in its place: dozens come in above it in a second. */
  get heldEntries() {
    return this.isOldestFirst ? undefined : this.held;
  }

  /** What fits the search, in the order that is chosen. */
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
