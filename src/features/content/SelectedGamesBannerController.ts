import type { Backend } from "@/core/backend/Backend";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { siteConfig } from "@/core/config/siteConfig";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BannerService } from "./BannerService";

/** The games that the site's editors have picked, and which of them can be bet on. */
export class SelectedGamesBannerController extends ChangeNotifier {
  items: readonly CmsBanner[] = [];
  /** The games themselves, with their prices. */
  readonly games: GameListSubscription;

  constructor(
    backend: Backend,
    private readonly banners: BannerService,
  ) {
    super();
    this.games = new GameListSubscription(backend);
  }

  get itemsById(): ReadonlyMap<number, CmsBanner> {
    return new Map(this.items.map((item) => [item.id, item]));
  }

  /** In the order of the items. */
  get availableMatchIds(): readonly number[] {
    const ids = this.items.map(({ matchId }) => matchId);
    return ids.filter((id) => this.games.find(id) !== undefined);
  }

  get loading(): boolean {
    return this.games.status === "loading";
  }

  start() {
    this.own(() => this.games.dispose());
    this.own(retryWithBackoff(this.games));
    this.own(this.banners.addListener(() => this.followBanners()));
    this.followBanners();
  }

  private followBanners() {
    // Only a number is the id of a block of games. If the setting is a word, it may name other banners.
    const isBlock = /^\d+$/.test(siteConfig().cms.banners.selectedSportbook);
    const items = isBlock ? this.banners.bannersFor("selected_sportsbook") : [];
    if (items === this.items || (items.length === 0 && this.items.length === 0)) return;
    this.items = items;
    const ids = [...new Set(items.map(({ matchId }) => matchId))];
    if (ids.length > 0) this.games.open(() => buildGamesListRequest(ids));
    else this.games.close();
    this.notify();
  }
}
