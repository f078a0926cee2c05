/*
 * Requests a player's data after a login and passes on what the backend pushes later. `start`
 * sends what needs no profile; the answer to the profile request then triggers `loadRest`, which
 * asks for session time, accounts and notifications. The accounts in turn may trigger a second
 * request for rates, as their currencies are unknown before. Answers are stored in fields or in
 * `profile`, listeners are notified, and the watcher hears of events that concern the whole
 * session.
 */
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showRefusal } from "@/core/feedback/showRefusal";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import {
  buildGetClientInfoRequest,
  readClientAdditionalInfo,
} from "@/core/session/ClientAdditionalInfo";
import { buildGetChildRegionsRequest, readRegionNames } from "@/core/session/childRegions";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import { type CurrencyRate, readCurrencyRates } from "./CurrencyRate";
import { type ForcedLogout, findReachedTimeLimit } from "./forcedLogouts";
import { OneSubscription } from "./OneSubscription";
import { PlayerProfile } from "./PlayerProfile";
import { type PlayerUpdate, readNotifications } from "./PlayerUpdate";
import { requestAndEmit } from "./requestAndEmit";
import {
  buildGetChildrenBalancesRequest,
  buildGetRatesRequest,
  buildGetRemainingSessionDurationRequest,
  buildJweInfoRequest,
  buildSubscribeUserNotificationsRequest,
} from "./sessionRequests";
import type { UserProfile } from "./UserProfile";

/**
 * `onUpdate` has two sources, profile pushes and notifications. `onForcedLogout` has two as well:
 * a profile push, and the answer about the remaining session time.
 */
interface Watcher {
  onProfile(profile: UserProfile): void;
  onUpdate(update: PlayerUpdate): void;
  onForcedLogout(logout: ForcedLogout): void;
  onUnknown(): void;
}

/**
 * All that the backend tells about one player. It's disposed with their login, so that no late answer
 * reaches the next player.
 */
export class PlayerDetails extends ChangeNotifier {
  clientInfo = readClientAdditionalInfo({}, "");
  /**
   * Each answer replaces the whole list. A refused or lost request leaves the last one in place.
   */
  rates: readonly CurrencyRate[] = [];
  /** Names of regions by codes such as "DE-BY", for brands that show them. */
  childRegions: ReadonlyMap<string, string> = new Map();
  readonly profile: PlayerProfile;

  private readonly notifications: OneSubscription;

  constructor(
    private readonly backend: Backend,
    private readonly watcher: Watcher,
  ) {
    super();
    this.profile = new PlayerProfile(backend, {
      // Runs only after `load`, so `notifications` is set by then, although it's created after the
      // profile.
      onLoaded: () => this.loadRest(),
      onUpdate: (update) => watcher.onUpdate(update),
      onForcedLogout: (logout) => watcher.onForcedLogout(logout),
      onUnknown: () => watcher.onUnknown(),
    });
    this.notifications = new OneSubscription(backend);
    this.own(this.profile.addListener(() => this.notify()));
    this.own(() => this.profile.dispose());
    // Disposing also unsubscribes at the backend, which would otherwise go on pushing for a player
    // who has left.
    this.own(() => this.notifications.end());
  }

  /** Call it after each login, and each time it was restored. */
  start() {
    this.renewJwe();
    const country = loginValues.regionCountry;
    if (country) {
      this.request(buildGetChildRegionsRequest(country), (answer) => {
        this.childRegions = readRegionNames(answer, country);
      });
    }
    this.load();
  }

  renewJwe() {
    this.request(buildJweInfoRequest(), (answer) =>
      setCurrentJwe(readJsonPath(answer, ["details", "jwe"], "text")),
    );
  }

  load() {
    // Does nothing while a profile request is under way. The requests below are sent anew each
    // time and replace their predecessors.
    this.profile.load();
    this.request(buildGetClientInfoRequest(), ({ data }) => {
      this.clientInfo = readClientAdditionalInfo(data.details, "details");
    });
    // Only here does a refusal show an alert. The request that follows the accounts fails
    // silently.
    this.loadRates(showRefusal);
  }

  /** Call it after a reconnect, when the backend has forgotten the subscriptions. The data stay. */
  pause() {
    // Also clears the mark that a request is under way, without which the next `start` wouldn't
    // ask for the profile.
    this.profile.pause();
    this.notifications.end();
  }

  private loadRates(onRefused?: (answer: CustomCorvexAnswer) => void) {
    const currencies = this.profile.current.balance.wallets.map(({ currencyId }) => currencyId);
    // Accounts in EUR, KZQ and EUR, plus one without a currency, give `["EUR", "KZQ"]`. Before the
    // accounts are known, the list is empty.
    const request = buildGetRatesRequest([...new Set(currencies.filter(Boolean))]);
    this.request(
      request,
      (answer) => {
        const found = readJsonPath(answer, ["details", "currencies"], "list");
        this.rates = readCurrencyRates(found, "currencies");
      },
      (outcome) => outcome.status === "refused" && onRefused?.(outcome.answer),
    );
  }

  /** Requests that have to wait for the profile. */
  private loadRest() {
    const { sessionLimits, hasSessionTime } = siteConfig().options.userProfileSettings;
    // Either setting is enough. With neither, a time limit isn't looked up here.
    if (sessionLimits.autoLogout || hasSessionTime) {
      this.request(buildGetRemainingSessionDurationRequest(), (answer) => {
        const logout = findReachedTimeLimit(answer);
        if (logout) this.watcher.onForcedLogout(logout);
      });
    }
    this.loadWallets();
    this.request(buildSubscribeUserNotificationsRequest(), (answer) =>
      this.onNotifications(answer),
    );
    // The backend may have answered without a profile. The requests above leave even then, but the
    // watcher gets no empty profile.
    if (this.profile.isLoaded) this.watcher.onProfile(this.profile.current);
  }

  /** Tries until there's an answer: without the list, players have no way back from another account. */
  private loadWallets(pause = 5000) {
    const request = buildGetChildrenBalancesRequest();
    const take = (answer: CustomCorvexAnswer) => {
      // Has to be read before `setWallets` replaces the list. On a later reload it's true, and the
      // rates, already requested by `load`, aren't requested twice.
      const hadWallets = this.profile.current.balance.wallets.length > 0;
      this.profile.setWallets(readJsonPath(answer, ["details"], "list"));
      // Until now, nobody knew which rates to ask for.
      if (!hadWallets && this.profile.current.balance.wallets.length > 0) this.loadRates();
    };
    const tryAgain = () => this.loadWallets(nextBackoff(pause));
    // The timer shares the request's key, so a new `loadWallets` cancels a waiting retry instead
    // of running beside it. The pauses grow from 5000 ms to 10,000 ms and on.
    this.request(request, take, () => this.own(after(pause, tryAgain), request.rid));
  }

  private onNotifications(answer: CustomCorvexAnswer) {
    this.notifications.take(answer);
    const tell = (raw?: JsonObject) => raw && this.watcher.onUpdate(readNotifications(raw));
    // The key replaces the listener of an earlier answer. Without it, each reconnect would add one
    // more, and every push would be told several times.
    this.own(
      this.backend.answers.addListener((push) => tell(this.notifications.readPush(push))),
      "notifications",
    );
    // The answer has the first notifications under `data`, whereas pushes have theirs under the
    // subscription's id.
    tell(readJsonPath(answer, ["data"], "object"));
  }

  /** One request at a time for each `rid`: a new one cancels the one before. */
  private request(
    command: Command,
    onAnswer: (answer: CustomCorvexAnswer) => void,
    onFailure?: (outcome: RequestOutcome) => unknown,
  ) {
    const take = (outcome: RequestOutcome) => {
      // Failures change no data here, so listeners aren't notified. Callers that pass no
      // `onFailure` ignore them.
      if (outcome.status !== "answered") {
        onFailure?.(outcome);
        return;
      }
      onAnswer(outcome.answer);
      // Comes after `onAnswer`, so that listeners read the new values.
      this.notify();
    };
    this.own(requestAndEmit(this.backend, command, take), command.rid);
  }
}
