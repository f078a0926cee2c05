import type { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { apiFeed } from "@/core/backend/feeds";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";
import { isChildSession } from "@/core/session/isChildSession";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type Achievement, needsAttention, readAchievements } from "./Achievement";
import {
  buildAchievementUpdateCommand,
  buildGamificationStartCommand,
  startName,
  updateName,
} from "./achievementCommands";

type ApiFeed = Pick<AuxiliarySocket, "answers" | "reconnect" | "send">;

/** The service may not answer at all. */
const timeout = 10_000;

const retryPause = 5000;

/** The player's achievements. They come from the gamification service, over a socket of its own. */
export class AchievementsController extends ChangeNotifier {
  /** Sorted by the site's `position`. */
  achievements: readonly Achievement[] = [];
  status: LoadStatus = "init";
  /** Unlocked since the list was requested. */
  private newlyUnlocked: readonly Achievement[] = [];
  /** Remove the banners of `newlyUnlocked`, also those that still wait to be shown. */
  private banners: readonly Disposer[] = [];
  /**
   * Number of the latest request. One that still waits for a connection is only sent if it's the latest.
   */
  private latestRequest = 0;
  /** How many answers are outstanding. They arrive in the order of the requests. */
  private awaited = 0;
  /** How many of the outstanding answers belong to a player who has left. */
  private foreign = 0;
  /** A request has timed out, and its answer may still arrive. */
  private hasLateAnswers = false;

  constructor(
    private readonly feed: ApiFeed,
    private readonly session: Pick<UserSessionController, "follow">,
    /** Shows a banner for an achievement that was just unlocked. Returns a disposer that removes it. */
    private readonly showNotification: (achievement: Achievement) => Disposer,
  ) {
    super();
  }

  get completedItems(): readonly Achievement[] {
    return this.achievements.filter(({ completed }) => completed);
  }

  get attentionItems(): readonly Achievement[] {
    return this.achievements.filter(needsAttention);
  }

  start() {
    this.own(this.feed.answers.addListener((message) => this.handleApiMessage(message)));
    this.own(
      this.session.follow({ onProfile: () => this.requestList(), onLogout: () => this.clear() }),
    );
  }

  /** `newlyUnlocked` first: it's newer than the list. */
  findAchievement(id: string): Achievement | undefined {
    return [...this.newlyUnlocked, ...this.achievements].find(
      (achievement) => achievement.id === id,
    );
  }

  /** For pages, and their retry button. */
  readonly load = () => {
    if (this.status !== "loaded") this.setStatus("loading");
    this.requestList();
  };

  markOpened(id: string) {
    this.feed.send(buildAchievementUpdateCommand(id, { is_opened: true }));
  }

  markNotNew(id: string) {
    this.feed.send(buildAchievementUpdateCommand(id, { is_new: false }));
  }

  /** After a logout or a switch of accounts. */
  private clear() {
    this.disposeOwned("next");
    this.latestRequest += 1;
    for (const dispose of this.banners) dispose();
    this.banners = [];
    this.foreign = this.awaited;
    // Answers don't name the player they're for. A new connection delivers none that were meant for the
    // player who has left.
    if (this.hasLateAnswers) this.feed.reconnect();
    this.newlyUnlocked = [];
    this.achievements = [];
    this.setStatus("init");
  }

  private requestList() {
    // Accounts in a currency other than the main account's have no achievements, and neither have sites
    // without the service.
    if (isChildSession() || !apiFeed.readUrl()) {
      // The list may have been requested before the profile had loaded, when it was unknown that this
      // account has no achievements. An answer that still arrives is ignored.
      this.clear();
      return this.setStatus("loaded");
    }
    this.awaited += 1;
    this.own(
      after(timeout, () => {
        this.hasLateAnswers = true;
        if (this.foreign > 0) this.feed.reconnect();
        this.awaited = 0;
        this.foreign = 0;
        this.fail();
      }),
      "next",
    );
    this.latestRequest += 1;
    const request = this.latestRequest;
    // Checked once connected: a newer request may have replaced this one, or the player may have left.
    this.feed.send(buildGamificationStartCommand(), () => request === this.latestRequest);
  }

  private handleApiMessage(message: Json) {
    if (!isJsonObject(message)) return;
    const { event, rid, ok, data } = message;
    if (event === "achievement_update") {
      if (!siteConfig().features.achievements) return;
      this.takeUnlocked(data);
    }
    if (rid === "RECONNECT") {
      // Answers to earlier requests are lost with the old connection.
      this.hasLateAnswers = false;
      this.awaited = 0;
      this.foreign = 0;
      this.requestList();
    } else if (rid === updateName) {
      this.requestList();
    } else if (rid === startName || rid === "/gn/start_unauthorised") {
      this.awaited = Math.max(0, this.awaited - 1);
      if (this.foreign > 0) this.foreign -= 1;
      else if (asBoolean(ok) === false) this.fail();
      else this.take(data);
    }
  }

  private takeUnlocked(data: Json | undefined) {
    // The service doesn't learn of a logout, and keeps sending updates.
    if (!isJsonObject(data) || !currentUserId()) return;
    const unlocked = readAchievements(data).filter(({ completed }) => completed);
    this.newlyUnlocked = [...unlocked, ...this.newlyUnlocked];
    this.banners = [...this.banners, ...unlocked.map(this.showNotification)];
    this.requestList();
  }

  private take(data: Json | undefined) {
    this.disposeOwned("next");
    if (!isJsonObject(data)) return this.setStatus("error");
    const found = readAchievements(data);
    // If not one of them can be read, that's an error, and no empty list.
    if (found.length === 0 && Object.keys(data).length > 0) return this.setStatus("error");
    // With another answer in flight, this one may be older than `newlyUnlocked`.
    if (this.awaited === 0) this.newlyUnlocked = [];
    this.achievements = [...found].sort(
      (one, other) => one.position - other.position || (one.id < other.id ? -1 : 1),
    );
    this.setStatus("loaded");
  }

  /** Keeps the list, and retries. Guests have nothing to retry for. */
  private fail() {
    this.setStatus("error");
    const retry = currentUserId() ? after(retryPause, () => this.requestList()) : () => undefined;
    this.own(retry, "next");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
