/*
 * Joins the player's points from the session with the loyalty info from the backend and the levels
 * from the site, and hands itself to the shop and the exchange, which work with that state.
 * `start` must be called once the controller is built: it subscribes to the session, the content
 * revision and the info. A change of points reloads the info, a refused info request is retried
 * after a pause, and a logout clears the player's data.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { onRevisionChange } from "@/core/content/onRevisionChange";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type LoyaltyInfo, parseLoyaltyInfo } from "./LoyaltyInfo";
import { fetchLoyaltyStatusLevels, type LoyaltyStatusLevel } from "./LoyaltyStatusLevel";
import { ExchangeShop } from "./shop/ExchangeShop";
import { PointsExchange } from "./shop/PointsExchange";
import { ShopOrders } from "./status/ShopOrders";

/**
 * `LoyaltyBenefitsController` sends the same command under another `rid`, so keep the two
 * distinct.
 */
const infoRequest = { command: "get_loyalty_info", params: {}, rid: "GET_LOYALTY_INFO" };

/** In ms, after a refused request. */
const retryPause = 5000;

/** The player's loyalty points and status, and the shop where they spend the points. */
export class LoyaltyController extends ChangeNotifier {
  readonly info: BackendResource<LoyaltyInfo | undefined>;
  readonly shop: ExchangeShop;
  readonly exchange: PointsExchange;
  readonly orders: ShopOrders;
  private readonly siteLevels: HttpResource<readonly LoyaltyStatusLevel[]>;
  /**
   * The object last seen in the profile. It is compared by identity, so a change counts only if
   * the session puts a new object in its place.
   */
  private loyalty: UserSessionController["profile"]["loyalty"];
  /** During an automatic retry, the player still sees the error. */
  private isRetrying = false;

  constructor(
    backend: Backend,
    private readonly session: Pick<
      UserSessionController,
      "addListener" | "follow" | "isProfileLoaded" | "profile"
    >,
    private readonly audience: Pick<ContentAudience, "addListener" | "revision">,
    /** Called after each order in the shop, since some items are free spins. */
    loadNewFreeSpins: () => void,
  ) {
    super();
    this.loyalty = session.profile.loyalty;
    this.info = new BackendResource<LoyaltyInfo | undefined>(
      backend,
      infoRequest,
      parseLoyaltyInfo,
      undefined,
    );
    this.siteLevels = new HttpResource<readonly LoyaltyStatusLevel[]>(
      fetchLoyaltyStatusLevels,
      [],
      "loyalty levels",
    );
    this.orders = new ShopOrders(backend);
    // The orders must exist by now, since their `openLatest` is passed on. The shop receives
    // `this` before `exchange` is set, so its constructor can't use that field.
    this.shop = new ExchangeShop(backend, this, this.orders.openLatest, () => {
      loadNewFreeSpins();
      this.orders.list.refresh();
    });
    this.exchange = new PointsExchange(backend, this, () => this.info.refresh());
    this.include(this.info, this.siteLevels, this.orders, this.shop, this.exchange);
  }

  /** Loaded apart from the points, which show even if the levels fail. */
  get statusLevels(): readonly LoyaltyStatusLevel[] {
    // Empty until the info has loaded, if the levels come from the backend.
    return this.hasBackendLevels ? (this.info.value?.levels ?? []) : this.siteLevels.value;
  }

  get levelsStatus(): LoadStatus {
    return this.hasBackendLevels ? this.infoStatus : this.siteLevels.status;
  }

  /** The first level, if the player has none yet. */
  get currentLevel(): LoyaltyStatusLevel | undefined {
    const { levelId } = this.session.profile.loyalty;
    return this.statusLevels.find(({ id }) => id === levelId) ?? this.statusLevels[0];
  }

  get nextLevel(): LoyaltyStatusLevel | undefined {
    // Without a current level the search starts from 0, so a level that begins at 0 points is
    // never the next one.
    const { minPoint = 0 } = this.currentLevel ?? {};
    // `filter` makes a new array, so `sort` leaves the shared list in its order. From a level at
    // 1000, levels at 5000 and 8000 remain, and 5000 wins.
    return this.statusLevels
      .filter((level) => level.minPoint > minPoint)
      .sort((one, other) => one.minPoint - other.minPoint)[0];
  }

  /** The points that the player can spend. */
  get points() {
    return this.session.profile.loyalty.points;
  }

  get infoStatus(): LoadStatus {
    const { status } = this.info;
    return this.isRetrying && status === "loading" ? "error" : status;
  }

  start() {
    this.own(this.info.addListener(() => this.planRetry()));
    this.own(this.session.addListener(() => this.followPoints()));
    this.own(
      this.session.follow({
        // Only the orders are loaded here; the info follows through `followPoints`.
        onProfile: () => this.orders.list.refresh(),
        onLogout: () => this.forget(),
      }),
    );
    this.own(onRevisionChange(this.audience, () => this.refreshSite()));
  }

  /** Loads points and levels, and keeps them current until disposed. */
  readonly watch = (): Disposer => combineDisposers(this.info.watch(), this.siteLevels.watch());

  readonly requestLoyaltyInfo = () => {
    // A reload that the player asks for shows as loading, unlike an automatic retry.
    this.isRetrying = false;
    this.info.load();
  };

  readonly loadLevels = () =>
    this.hasBackendLevels ? this.requestLoyaltyInfo() : this.siteLevels.load();

  private get hasBackendLevels(): boolean {
    return siteConfig().features.bonuses.loyaltyProgram.version.old;
  }

  private refreshSite() {
    this.siteLevels.refresh();
    this.shop.items.refresh();
  }

  /**
   * Reloads the info when the player's points or level have changed, as after a login, a bet or an
   * order.
   */
  private followPoints() {
    const { loyalty } = this.session.profile;
    if (loyalty === this.loyalty) return;
    // Stored even while no profile is loaded, so the next comparison is with the latest object.
    this.loyalty = loyalty;
    if (this.session.isProfileLoaded) this.info.refresh();
    this.notify();
  }

  /**
   * Runs at each change of `info`, its own retries included, so refusals in a row lead to one
   * retry after another.
   */
  private planRetry() {
    const { status } = this.info;
    // "loading" is left out because it is the retry itself: resetting the flag then would make the
    // error flicker away.
    if (status !== "loading") this.isRetrying = false;
    const isRefused = status === "error" && this.session.isProfileLoaded;
    const retry = () => {
      // Set before the refresh, so that listeners told of the loading already read "error" from
      // `infoStatus`.
      this.isRetrying = true;
      this.info.refresh();
    };
    // The key "retry" holds one disposer at a time. The empty one therefore replaces a waiting
    // timer and cancels it, as when a request succeeds in the meantime.
    this.own(isRefused ? after(retryPause, retry) : () => undefined, "retry");
  }

  /**
   * The site's levels stay, since they don't belong to the player.
   */
  private forget() {
    this.info.clear();
    this.orders.forget();
    this.shop.forget();
  }
}
