import { appsFlyerAnalytic } from "@/core/analytics/AppsFlyerAnalytic";
import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { eventAmount } from "@/core/analytics/eventAmount";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readDecision } from "@/core/backend/readDecision";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean } from "@/core/parsing/singleValues";
import { availableBalance, bonusTotal } from "@/core/session/availableBalance";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown, setIsAccountKnown } from "@/core/session/isAccountKnown";
import { setIsBonusAllowed } from "@/core/session/isBonusAllowed";
import { setIsChildSession } from "@/core/session/isChildSession";
import { setIsUserVerified } from "@/core/session/isUserVerified";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { applyProfileUpdate } from "./applyProfileUpdate";
import { type ForcedLogout, findForcedLogout, isTokenRefused } from "./forcedLogouts";
import { OneSubscription } from "./OneSubscription";
import { type PlayerUpdate, readProfileUpdate } from "./PlayerUpdate";
import { requestAndEmit } from "./requestAndEmit";
import { buildGetUserProfileRequest } from "./sessionRequests";
import { readUserProfile, readWallets, type UserBalance, type UserProfile } from "./UserProfile";

/** In ms, after a request for the profile that got no answer. */
const retryPause = 5000;

/** In ms, after an answer without a profile. Until there is one, the player can neither bet nor pay. */
const refusalPause = 30_000;

interface ProfileWatcher {
  /** The backend has answered, even if without a profile: the player's other data can be requested. */
  onLoaded(): void;
  onUpdate(update: PlayerUpdate): void;
  onForcedLogout(logout: ForcedLogout): void;
  /** The backend has refused the login token. The login may have ended, without a push that says so. */
  onUnknown(): void;
}

/** The profile of the player who is logged in, kept current by pushes. */
export class PlayerProfile extends ChangeNotifier {
  current: UserProfile = readUserProfile({});
  isLoaded = false;
  isClientRestricted = false;

  private isAsked = false;
  private restrictionChecks = 0;
  private readonly subscription: OneSubscription;

  constructor(
    private readonly backend: Backend,
    private readonly watcher: ProfileWatcher,
  ) {
    super();
    this.subscription = new OneSubscription(backend);
    this.own(() => this.subscription.end());
    this.own(moneyOnHold.addListener(() => this.renewBalance()));
  }

  load() {
    if (this.isAsked) return;
    this.isAsked = true;
    this.own(
      this.backend.answers.addListener((answer) => this.onPush(answer)),
      "pushes",
    );
    this.own(
      requestAndEmit(this.backend, buildGetUserProfileRequest(), (outcome) =>
        this.onOutcome(outcome),
      ),
      "load",
    );
  }

  /** Call it after a reconnect, when the backend has forgotten the subscription. The profile stays. */
  pause() {
    this.isAsked = false;
    this.disposeOwned("load");
    this.subscription.end();
  }

  /**
   * Reloads what pushes lack: names and addresses, which the support may correct, and the time of the last
   * deposit.
   */
  loadPersonal() {
    const take = (outcome: RequestOutcome) => {
      const found = outcome.status === "answered" && findProfile(outcome.answer.data);
      if (!found) return;
      const { personal, session } = readUserProfile(found);
      const { lastDepositTime } = session;
      this.change({
        ...this.current,
        personal,
        session: { ...this.current.session, lastDepositTime },
      });
    };
    const request = buildGetUserProfileRequest(false, "GET_PERSONAL_DATA");
    this.own(this.backend.request(request, take), "personal");
  }

  /** Reloads whether the player is still restricted. */
  checkClientRestriction() {
    if (!this.isClientRestricted) return;
    const rid = `CHECK_CLIENT_RESTRICTION_${this.restrictionChecks++}`;
    const take = (outcome: RequestOutcome) => {
      if (outcome.status !== "answered") return;
      this.readClientRestriction(findProfile(outcome.answer.data) ?? {});
      this.notify();
    };
    this.own(this.backend.request(buildGetUserProfileRequest(false, rid), take), "restriction");
  }

  readClientRestriction({ is_client_restricted: isRestricted }: JsonObject) {
    const isWatched = siteConfig().features.uniqueGamingAccount;
    this.isClientRestricted = isWatched && (asBoolean(isRestricted) ?? this.isClientRestricted);
  }

  /** The player's accounts in further currencies. */
  setWallets(raw: Json | undefined) {
    this.change({
      ...this.current,
      balance: { ...this.current.balance, wallets: readWallets(raw) },
    });
  }

  /**
   * Called when the site's settings change whether money on hold counts as available. The amounts stay
   * the same: the new object makes components re-render.
   */
  private renewBalance() {
    this.current = { ...this.current, balance: { ...this.current.balance } };
    this.notify();
  }

  private onOutcome(outcome: RequestOutcome) {
    this.isAsked = false;
    if (outcome.status === "answered") {
      this.onAnswer(outcome.answer);
      if (isAccountKnown()) return;
    }
    const decision = readDecision(outcome);
    const goOn = () => {
      if (decision && isTokenRefused(decision)) this.watcher.onUnknown();
      else this.load();
    };
    this.own(after(decision ? refusalPause : retryPause, goOn), "load");
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    this.subscription.take(answer);
    const found = findProfile(readData(answer));
    if (found) this.apply(found);
    else if (isOfAnotherPlayer(answer)) return;
    this.watcher.onLoaded();
  }

  private apply(raw: JsonObject) {
    this.readClientRestriction(raw);
    try {
      const profile = readUserProfile(raw);
      const { wallets } = this.current.balance;
      this.current = { ...profile, balance: { ...profile.balance, wallets } };
    } catch (error) {
      return reportError(error, "player's profile");
    }
    const isNewLogin = !this.isLoaded;
    this.isLoaded = true;
    const { personal, balance } = this.current;
    const { currency } = balance;
    setAnalyticsUser({ userId: currentUserId(), currency, gender: personal.gender });
    // Logs new logins only: the profile also loads after each reconnect.
    if (isNewLogin) logLogin(balance);
    setCurrentCurrency(currency);
    setIsAccountKnown();
    setIsChildSession(personal.ownerId !== undefined);
    setIsUserVerified(this.current.verification.isVerified);
    setIsBonusAllowed(balance.isBonusAllowed);
    this.notify();
  }

  private onPush(answer: CustomCorvexAnswer) {
    const delta = findProfile(this.subscription.readPush(answer));
    if (!delta) return;
    const logout = findForcedLogout(delta);
    if (logout) return this.watcher.onForcedLogout(logout);
    this.readClientRestriction(delta);
    this.change(applyProfileUpdate(this.current, delta));
    this.watcher.onUpdate(readProfileUpdate(delta));
  }

  private change(next: UserProfile) {
    this.current = next;
    if (this.isLoaded) setIsUserVerified(next.verification.isVerified);
    setIsBonusAllowed(next.balance.isBonusAllowed);
    this.notify();
  }
}

function logLogin(balance: UserBalance) {
  const money = {
    balance: eventAmount(availableBalance(balance)),
    bonus_money: eventAmount(bonusTotal(balance)),
  };
  logAnalyticsEvent("login", money);
  appsFlyerAnalytic.logEvent("login", money);
}

const readData = (answer: CustomCorvexAnswer) => readJsonPath(answer, ["data"], "object");

/**
 * Finds the profile in an answer, which has profiles by player id. Where accounts aren't shared, its id
 * may differ from the login's.
 */
function findProfile(data: JsonObject = {}): JsonObject | undefined {
  const own = readJsonPath({ data }, ["profile", currentUserId()], "object");
  if (own || siteConfig().features.uniqueGamingAccount) return own;
  return Object.values(readJsonPath({ data }, ["profile"], "object") ?? {}).find(isJsonObject);
}

const isOfAnotherPlayer = (answer: CustomCorvexAnswer) =>
  siteConfig().features.uniqueGamingAccount &&
  readJsonPath(answer, ["data", "profile"], "object") !== undefined;
