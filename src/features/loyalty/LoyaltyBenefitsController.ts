import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { Command } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { fetchLoyaltyGroups, type LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { onRevisionChange } from "@/core/content/onRevisionChange";
import { HttpResource } from "@/core/http/HttpResource";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type ExtendedLoyaltyInfo, parseExtendedLoyaltyInfo } from "./levels/ExtendedLoyaltyInfo";
import {
  expandBenefitsByGroup,
  fetchLoyaltyBenefits,
  type LoyaltyBenefit,
  type SiteBenefit,
} from "./levels/LoyaltyBenefit";
import { type PendingGift, readPendingGifts } from "./levels/PendingGift";

const extendedInfoRequest: Command = {
  command: "get_loyalty_info",
  params: {},
  rid: "GET_EXTENDED_LOYALTY_INFO",
};

const buildGetPendingGiftsRequest = (): Command => ({
  command: "vimbo_get_user_pending_gifts",
  params: { user_id: currentUserId() },
  rid: "VIMBO_GET_USER_PENDING_GIFTS",
});

/** Which benefits to show: all, those that the player has, or those that they haven't. */
export const cardFilters = ["all", "available", "notAvailable"] as const;
export type CardFilterEnum = (typeof cardFilters)[number];

/** The levels of the programme in its newer form, and what each brings. */
export class LoyaltyBenefitsController extends ChangeNotifier {
  readonly groups: HttpResource<readonly LoyaltyLevelGroup[]>;
  readonly extendedInfo: BackendResource<ExtendedLoyaltyInfo | undefined>;
  readonly pendingGifts: BackendResource<readonly PendingGift[]>;
  readonly siteBenefits: HttpResource<readonly SiteBenefit[]>;
  /** `siteBenefits` with the colour of their group. */
  benefits: readonly LoyaltyBenefit[] = [];
  cardFilter: CardFilterEnum = "all";
  /** The lists that `benefits` was last built from. */
  private placed: readonly unknown[] = [];
  /** The last known points and level; `undefined` until this player's profile has loaded. */
  private loyalty?: UserSessionController["profile"]["loyalty"];

  constructor(
    backend: Backend,
    private readonly session: Pick<
      UserSessionController,
      "addListener" | "follow" | "isProfileLoaded" | "profile"
    >,
    private readonly audience: Pick<ContentAudience, "addListener" | "revision">,
    /** Returns a disposer that removes the announcement. */
    private readonly announceLevel: (levelId: number) => Disposer,
    fetchGroups = fetchLoyaltyGroups,
  ) {
    super();
    this.groups = new HttpResource<readonly LoyaltyLevelGroup[]>(fetchGroups, [], "loyalty groups");
    this.siteBenefits = new HttpResource<readonly SiteBenefit[]>(
      fetchLoyaltyBenefits,
      [],
      "loyalty benefits",
    );
    this.extendedInfo = new BackendResource<ExtendedLoyaltyInfo | undefined>(
      backend,
      extendedInfoRequest,
      parseExtendedLoyaltyInfo,
      undefined,
    );
    this.pendingGifts = new BackendResource<readonly PendingGift[]>(
      backend,
      buildGetPendingGiftsRequest,
      readPendingGifts,
      [],
    );
    for (const part of [this.groups, this.siteBenefits]) {
      this.own(part.addListener(() => this.placeBenefits()));
    }
    this.include(this.groups, this.siteBenefits, this.extendedInfo, this.pendingGifts);
  }

  /** The player's level; the first, if they have none yet. */
  get levelId(): number {
    return this.session.profile.loyalty.levelId || this.firstLevelId;
  }

  start() {
    this.own(onRevisionChange(this.audience, () => this.refreshSite()));
    this.own(this.session.addListener(() => this.followLoyalty()));
    this.own(
      this.session.follow({ onProfile: () => this.refresh(), onLogout: () => this.forget() }),
    );
  }

  /**
   * Loads levels, benefits and gifts, and keeps them current until disposed. The gifts load first: the
   * page shows as soon as the level is known, and gifts that came later would push it down.
   */
  readonly watch = (): Disposer => {
    const parts = [this.pendingGifts, this.groups, this.siteBenefits, this.extendedInfo];
    return combineDisposers(...parts.map((it) => it.watch()));
  };

  /** The filter is applied on render, since the player's level may change. */
  setCardFilter(filter: CardFilterEnum) {
    this.cardFilter = filter;
    this.notify();
  }

  private get firstLevelId(): number {
    return this.groups.value[0]?.first.id ?? 0;
  }

  /** The groups name the player's level on many pages, so they reload even if no page watches them. */
  private refreshSite() {
    if (this.groups.status !== "init") this.groups.load();
    this.siteBenefits.refresh();
  }

  private placeBenefits() {
    const sources = [this.siteBenefits.value, this.groups.value] as const;
    if (isSameList(sources, this.placed)) return;
    this.placed = sources;
    this.benefits = expandBenefitsByGroup(...sources);
  }

  /**
   * Announces a new level, and reloads the progress. Bets can change both, even while the connection is
   * down.
   */
  private followLoyalty() {
    const { loyalty } = this.session.profile;
    if (!this.session.isProfileLoaded || loyalty === this.loyalty) return;
    const former = this.loyalty;
    this.loyalty = loyalty;
    if (former && partnerConfig().isLoyaltyV2) this.tellOfLevel(former.levelId, loyalty.levelId);
    this.extendedInfo.refresh();
    this.notify();
  }

  private tellOfLevel(former: number, levelId: number) {
    if (levelId === 0 || levelId === (former || this.firstLevelId)) return;
    // Replaces an announcement that the player hasn't read yet.
    this.own(this.announceLevel(levelId), "new level");
  }

  private refresh() {
    const { version } = siteConfig().features.bonuses.loyaltyProgram;
    if (version.new && this.groups.status === "init") this.groups.load();
    this.pendingGifts.refresh();
    this.extendedInfo.refresh();
  }

  private forget() {
    this.loyalty = undefined;
    this.disposeOwned("new level");
    this.extendedInfo.clear();
    this.pendingGifts.clear();
    this.setCardFilter("all");
  }
}
