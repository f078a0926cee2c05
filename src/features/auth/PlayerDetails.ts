import { appsFlyerAnalytic } from "@/core/analytics/AppsFlyerAnalytic";
import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "@/core/backend/subscriptions";
import type { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import { setIsChildSession } from "@/core/session/isChildSession";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { applyProfileUpdate } from "./applyProfileUpdate";
import { availableBalance, bonusTotal } from "./availableBalance";
import { type ClientAdditionalInfo, readClientAdditionalInfo } from "./ClientAdditionalInfo";
import { type CurrencyRate, readCurrencyRates } from "./CurrencyRate";
import {
  buildGetChildrenBalancesRequest,
  buildGetClientInfoRequest,
  buildGetRatesRequest,
  buildGetRemainingSessionDurationRequest,
  buildGetUserProfileRequest,
  buildSubscribeUserNotificationsRequest,
} from "./sessionRequests";
import { showRefusal } from "./showRefusal";
import {
  readUserProfile,
  readWallets,
  type UserBalance,
  type UserPersonalInfo,
  type UserProfile,
} from "./UserProfile";

/** What the backend tells of the player who is logged in, kept current until the login ends. */
export class PlayerDetails extends ChangeNotifier {
  profile: UserProfile = readUserProfile({});
  isProfileLoaded = false;
  clientInfo: ClientAdditionalInfo = readClientAdditionalInfo({}, "");
  rates: readonly CurrencyRate[] = [];
  isClientRestricted = false;

  private profileSubid?: string;
  private notificationsSubid?: string;
  private restrictionRid?: string;
  private restrictionChecks = 0;

  private readonly handlers = new Map<string, (answer: CustomCorvexAnswer) => void>([
    ["GETUSERINFO", (answer) => this.onProfile(answer)],
    ["GET_CLIENT_INFO", (answer) => this.onClientInfo(answer)],
    ["GET_RATES", (answer) => this.onRates(answer)],
    ["GET_CHILDREN_BALANCES", (answer) => this.onWallets(answer)],
    ["SUBSCRIBE_USER_NOTIFICATIONS", (answer) => this.onNotifications(answer)],
  ]);

  constructor(
    private readonly backend: Backend,
    private readonly featureFlags?: FeatureFlagService,
  ) {
    super();
  }

  load() {
    this.backend.send(buildGetUserProfileRequest());
    this.backend.send(buildGetClientInfoRequest());
    const currencies = this.profile.balance.wallets.map(({ currencyId }) => currencyId);
    this.backend.send(buildGetRatesRequest([...new Set(currencies.filter(Boolean))]));
  }

  /** Asks whether a restricted player still is. */
  checkClientRestriction() {
    if (!this.isClientRestricted || !currentUserId()) return;
    this.restrictionRid = `CHECK_CLIENT_RESTRICTION_${this.restrictionChecks++}`;
    this.backend.send(buildGetUserProfileRequest(false, this.restrictionRid));
  }

  readClientRestriction({ is_client_restricted: isRestricted }: JsonMap) {
    if (!siteConfig().features.uniqueGamingAccount) this.isClientRestricted = false;
    else if (typeof isRestricted === "boolean") this.isClientRestricted = isRestricted;
  }

  /** Whether the answer was one to these requests. */
  takeAnswer(answer: CustomCorvexAnswer): boolean {
    const handle =
      answer.rid === this.restrictionRid
        ? () => this.onRestriction(answer)
        : this.handlers.get(answer.rid);
    // The answer may come when the player has logged out again.
    if (currentUserId()) handle?.(answer);
    return handle !== undefined;
  }

  /** What a push changes in the profile, if the answer is such a push. */
  findUpdate(answer: CustomCorvexAnswer): JsonMap | undefined {
    const { profileSubid: subid } = this;
    return isSubscriptionUpdate(subid, answer) ? findProfile(answer, subid) : undefined;
  }

  applyUpdate(delta: JsonMap) {
    this.readClientRestriction(delta);
    this.profile = applyProfileUpdate(this.profile, delta);
    this.notify();
  }

  /** The subscriptions end; what is known stays. */
  unsubscribe() {
    for (const subid of [this.profileSubid, this.notificationsSubid]) {
      if (subid) this.backend.send(buildUnsubscribeRequest(subid));
    }
    this.profileSubid = undefined;
    this.notificationsSubid = undefined;
    this.restrictionRid = undefined;
  }

  clear() {
    this.unsubscribe();
    this.profile = readUserProfile({});
    this.isProfileLoaded = false;
    this.clientInfo = readClientAdditionalInfo({}, "");
    this.rates = [];
    this.isClientRestricted = false;
    this.notify();
  }

  private onProfile(answer: CustomCorvexAnswer) {
    if (answer.error) return;
    this.profileSubid = this.replaceSubscription(this.profileSubid, answer);
    const found = findProfile(answer, "data");
    if (found) this.applyProfile(found);
    else if (isOfAnotherPlayer(answer)) return;
    if (siteConfig().options.userProfileSettings.sessionLimits.autoLogout) {
      this.backend.send(buildGetRemainingSessionDurationRequest());
    }
    this.backend.send(buildGetChildrenBalancesRequest());
    this.backend.send(buildSubscribeUserNotificationsRequest());
  }

  private applyProfile(found: JsonMap) {
    this.readClientRestriction(found);
    try {
      const profile = readUserProfile(found);
      const { wallets } = this.profile.balance;
      this.profile = { ...profile, balance: { ...profile.balance, wallets } };
    } catch (error) {
      reportError(error, "player's profile");
      return;
    }
    const isNewLogin = !this.isProfileLoaded;
    this.isProfileLoaded = true;
    const { personal, balance } = this.profile;
    this.startFeatureFlags(personal);
    setAnalyticsUser({
      userId: currentUserId(),
      currency: balance.currency,
      gender: personal.gender,
    });
    // After a break of the connection the profile comes again.
    if (isNewLogin) logLogin(balance);
    setCurrentCurrency(balance.currency);
    setIsChildSession(personal.ownerId !== undefined);
    this.notify();
  }

  private startFeatureFlags(player: UserPersonalInfo) {
    const { enabled, key, hostUrl } = siteConfig().analytics.growthbook;
    if (!enabled) return;
    const { id, ownerId, countryCode, city, zipCode, partnerClientCategoryId } = player;
    this.featureFlags?.start(key, hostUrl, {
      partner_id: siteConfig().partner.id,
      id,
      ownerId,
      countryCode,
      city,
      zipCode,
      clientStatus: player.clientPepStatus,
      partnerClientCategoryId,
    });
  }

  private onRestriction(answer: CustomCorvexAnswer) {
    this.restrictionRid = undefined;
    if (answer.error) return;
    this.readClientRestriction(findProfile(answer, "data") ?? {});
    this.notify();
  }

  private onClientInfo(answer: CustomCorvexAnswer) {
    if (answer.error) return;
    this.clientInfo = readClientAdditionalInfo(answer.data.details, "details");
    this.notify();
  }

  private onRates(answer: CustomCorvexAnswer) {
    if (answer.isFromClient) return;
    if (answer.error) return showRefusal(answer);
    const found = readJsonPath(answer, ["details", "currencies"], "list");
    this.rates = readCurrencyRates(found, "currencies");
    this.notify();
  }

  private onWallets(answer: CustomCorvexAnswer) {
    if (answer.error) return;
    const wallets = readWallets(readJsonPath(answer, ["details"], "list"));
    this.profile = { ...this.profile, balance: { ...this.profile.balance, wallets } };
    this.notify();
  }

  private onNotifications(answer: CustomCorvexAnswer) {
    this.notificationsSubid = this.replaceSubscription(this.notificationsSubid, answer);
  }

  /** The subscription of an answer. The one before it is over: everything came twice otherwise. */
  private replaceSubscription(before: string | undefined, answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (subid && before) this.backend.send(buildUnsubscribeRequest(before));
    return subid ?? before;
  }
}

function logLogin(balance: UserBalance) {
  const money = {
    balance: availableBalance(balance).toNumber(),
    bonus_money: bonusTotal(balance).toNumber(),
  };
  logAnalyticsEvent("login", money);
  appsFlyerAnalytic.logEvent("login", money);
}

/** Profiles come by id. Where accounts aren't shared, it may be another than that of the login. */
function findProfile(answer: CustomCorvexAnswer, place: string): JsonMap | undefined {
  const own = readJsonPath(answer, [place, "profile", currentUserId()], "map");
  if (own || siteConfig().features.uniqueGamingAccount) return own;
  const [first] = Object.values(readJsonPath(answer, [place, "profile"], "map") ?? {});
  return isMap(first) ? first : undefined;
}

const isOfAnotherPlayer = (answer: CustomCorvexAnswer) =>
  siteConfig().features.uniqueGamingAccount &&
  readJsonPath(answer, ["data", "profile"], "map") !== undefined;
