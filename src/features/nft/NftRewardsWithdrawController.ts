/*
 * Joins the points, the shops that spend them and the payout, and ties them all to the player's
 * session. The local and merovane shops share one `RewardPoints`, so a purchase in one also lowers
 * the points seen in the other; the global shop has its own. Nothing follows the session until
 * `start` is called: from then on a profile reloads what is in use, and a logout empties it.
 */
import type { Backend } from "@/core/backend/Backend";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { WithdrawalController } from "@/features/wallet/withdrawal/WithdrawalController";
import { NftPayout } from "./NftPayout";
import { NftShop } from "./NftShop";
import { mainNftSource, type NftSource } from "./nftSources";
import { RewardPoints } from "./RewardPoints";

/** The partner id under which the backend keeps the collections for all sites. */
const globalPartnerId = 900;

/**
 * A function rather than a constant, so the site's config is read when a request is built, not
 * when this module loads.
 */
const sitePartnerId = () => siteConfig().partner.id;

/** The points that players earn by playing: exchanged for NFTs, or paid out. */
export class NftRewardsWithdrawController extends ChangeNotifier {
  readonly shops: Readonly<Record<NftSource, NftShop>>;
  readonly payout: NftPayout;
  private readonly points: readonly RewardPoints[];

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "profile">,
    confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
    withdrawals: Pick<WithdrawalController, "openRequests">,
  ) {
    super();
    const atSite = new RewardPoints(backend, sitePartnerId);
    const everywhere = new RewardPoints(backend, () => globalPartnerId);
    this.points = [atSite, everywhere];
    this.shops = {
      local: new NftShop(backend, "local", sitePartnerId, atSite),
      global: new NftShop(backend, "global", () => globalPartnerId, everywhere),
      merovane: new NftShop(backend, "merovane", sitePartnerId, atSite),
    };
    // The shop is looked up when the payout is ordered. `beginOrder` has to run before the order
    // is sent: it remembers how many requests for points had gone out by then.
    this.payout = new NftPayout(backend, session, confirmations, withdrawals, () => {
      const { rewards } = this.shops[mainNftSource()];
      const takeOff = rewards.beginOrder();
      // `takeOff` lowers the known points right away, so they are correct even if the reload
      // fails. If a request made after the order has already been answered, it changes nothing.
      return (paid) => {
        rewards.load();
        takeOff(paid);
      };
    });
    this.include(...this.points, ...Object.values(this.shops), this.payout);
  }

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.refresh(), onLogout: () => this.forget() }),
    );
  }

  /**
   * Points are refreshed from their own list, not through the shops, as two shops share one of
   * them and would ask twice.
   */
  private refresh() {
    for (const { collections } of Object.values(this.shops)) collections.refresh();
    for (const points of this.points) points.refresh();
    this.payout.refresh();
  }

  /**
   * `NftShop.clear` leaves the points alone because they may be shared, so they are cleared here.
   */
  private forget() {
    for (const shop of Object.values(this.shops)) shop.clear();
    for (const points of this.points) points.clear();
    this.payout.forget();
  }
}
