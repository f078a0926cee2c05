import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { cmsCasinoBaseUrl } from "@/core/content/cmsUrls";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { type NavigationValue, navigationValues } from "@/core/navigation/navigationValues";
import type { CasinoLobby } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import {
  type CasinoCategory,
  hasRow,
  isAllTab,
  isLobbyTab,
  makeAllTab,
  readCategories,
} from "./CasinoCategory";
import { FirstPages } from "./FirstPages";

/** The games of a lobby, by category. They only load while it's shown. */
export abstract class LobbyCategories extends ChangeNotifier {
  /** The tabs; the same list until one of them changes. */
  categories: readonly CasinoCategory[] = [];
  /** Status of the categories. Each list of games has its own. */
  status: LoadStatus = "init";
  /** The selected tab. Until the categories have loaded, it's the one with all games. */
  selected: CasinoCategory;

  private readonly pages = new Map<string, CasinoGamePages>();
  private readonly firstPages = new FirstPages(() => this.findNextPages());
  private readonly tab: "casinoSlotsTabBarIndex" | "casinoLiveTabBarIndex";
  /** Lists to refresh once they're visible. */
  private stale = new Set<CasinoGamePages>();
  private visible: readonly string[] = [];
  private watchers = 0;
  /**
   * The audience and the catalogue's URL that the categories were loaded for. The URL contains the
   * language.
   */
  private revision?: number;
  private address = "";

  constructor(
    private readonly lobby: CasinoLobby,
    private readonly catalog: CasinoCatalog,
    private readonly audience: Pick<ContentAudience, "revision" | "addListener">,
  ) {
    super();
    this.selected = makeAllTab(lobby);
    this.tab = lobby === "slots" ? "casinoSlotsTabBarIndex" : "casinoLiveTabBarIndex";
  }

  start() {
    this.own(this.audience.addListener(() => this.update()));
    this.own(navigationValues.addListener(() => this.followTab()));
    this.own(() => {
      for (const pages of this.pages.values()) pages.dispose();
    });
  }

  /** Loads the lobby and keeps it up to date. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.watchers++;
    this.update();
    return () => {
      this.watchers--;
    };
  };

  /** The games of a tab. */
  pagesOf({ id }: CasinoCategory): CasinoGamePages {
    const known = this.pages.get(id);
    if (known) return known;
    const pages = this.catalog.pages(this.lobby, isAllTab({ id }) ? undefined : { category: id });
    this.pages.set(id, pages);
    return pages;
  }

  readonly selectTab = (index: number) => {
    navigationValues.setValue(this.tab, { index, id: this.categories[index]?.id });
  };

  /**
   * Call it with the ids of the categories that are visible in the lobby's tab: their games load first.
   */
  readonly see = (ids: readonly string[]) => {
    this.visible = ids;
    this.firstPages.run();
  };

  /** Loads the categories. The former ones stay in the meantime, and if it fails. */
  readonly load = async () => {
    const request = new AbortController();
    const dispose = this.own(() => request.abort(), "categories");
    this.forgetOldTexts();
    this.revision = this.audience.revision;
    this.stale = new Set(this.pages.values());
    this.status = "loading";
    this.notify();
    try {
      const answer = await this.catalog.fetchList(this.lobby, "categories", request.signal);
      if (request.signal.aborted) return;
      this.take(readCategories(this.lobby, answer));
      this.status = "loaded";
    } catch (error) {
      if (request.signal.aborted) return;
      if (!(error instanceof HttpError)) reportError(error, "casino categories");
      this.status = "error";
    }
    dispose();
    this.notify();
    this.firstPages.run();
  };

  private update() {
    if (this.watchers === 0) return;
    const isWanted = this.status === "init" || this.status === "error";
    if (isWanted || this.revision !== this.audience.revision) this.load();
    else this.firstPages.run();
  }

  private forgetOldTexts() {
    const address = cmsCasinoBaseUrl();
    if (address === this.address) return;
    this.address = address;
    for (const pages of this.pages.values()) pages.clear();
  }

  private take(categories: readonly CasinoCategory[]) {
    if (JSON.stringify(categories) === JSON.stringify(this.categories)) return;
    this.categories = categories;
    for (const [id, pages] of this.pages) {
      if (categories.some((category) => category.id === id)) continue;
      pages.dispose();
      this.pages.delete(id);
    }
    this.followTab();
  }

  private followTab() {
    const index = findTab(navigationValues.read(this.tab), this.categories);
    const category = this.categories[index];
    if (!category || category === this.selected) return;
    const { selected: previous } = this;
    const isKnown = this.categories.includes(previous);
    this.selected = category;
    this.notify();
    // Stores the tab's id with its index, so that it stays selected when the next answer moves it.
    this.selectTab(index);
    if (isKnown && previous.id !== category.id) this.onTabChange(category);
    this.firstPages.run();
  }

  /** Called when the player goes from one category to another. */
  protected onTabChange(_category: CasinoCategory) {}

  private findNextPages(): CasinoGamePages | undefined {
    const { selected, visible } = this;
    if (this.watchers === 0 || this.categories.length === 0) return undefined;
    const isLobby = isLobbyTab(selected);
    const seen = isLobby ? this.categories.filter(({ id }) => visible.includes(id)) : [selected];
    const isNew = (category: CasinoCategory) => this.pagesOf(category).status === "init";
    const next =
      seen.find((category) => isNew(category) || this.stale.has(this.pagesOf(category))) ??
      (isLobby ? this.categories.filter(hasRow).find(isNew) : undefined);
    const pages = next && this.pagesOf(next);
    if (pages) this.stale.delete(pages);
    return pages;
  }
}

/** Finds a tab by id, or else by index: if the selected one is gone, its neighbour takes its place. */
function findTab({ index = 0, id }: NavigationValue, categories: readonly CasinoCategory[]) {
  const found = categories.findIndex((category) => category.id === String(id));
  return found >= 0 ? found : Math.max(0, Math.min(index, categories.length - 1));
}
