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

/** A feed that can't be reached may say nothing at all. */
const timeout = 10_000;

const retryPause = 5000;

/** The player's achievements, as the gamification service tells them on a feed of its own. */
export class AchievementsController extends ChangeNotifier {
  /** In the order of the site. */
  achievements: readonly Achievement[] = [];
  status: LoadStatus = "init";
  /** Unlocked since the list was asked for. */
  private news: readonly Achievement[] = [];
  /** Take away what still waits to tell the player of the news. */
  private banners: readonly Disposer[] = [];
  /** Only the latest may still leave. */
  private questions = 0;
  /** Answers on their way. They come in the order of the questions. */
  private awaited = 0;
  /** How many of these are about another player. */
  private foreign = 0;
  /** Nobody waits any more for some answers, and they may still come. */
  private hasLateAnswers = false;

  constructor(
    private readonly feed: ApiFeed,
    private readonly session: Pick<UserSessionController, "follow">,
    /** Tells the player that they have unlocked it. */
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
    this.own(this.session.follow({ onProfile: () => this.ask(), onLogout: () => this.clear() }));
  }

  /** What was just announced is newer than the list. */
  findAchievement(id: string): Achievement | undefined {
    return [...this.news, ...this.achievements].find((achievement) => achievement.id === id);
  }

  /** For whoever looks. */
  readonly load = () => {
    if (this.status !== "loaded") this.setStatus("loading");
    this.ask();
  };

  markOpened(id: string) {
    this.feed.send(buildAchievementUpdateCommand(id, { is_opened: true }));
  }

  markNotNew(id: string) {
    this.feed.send(buildAchievementUpdateCommand(id, { is_new: false }));
  }

  /** They were another player's, or belong to the player's other account. */
  private clear() {
    this.disposeOwned("next");
    this.questions += 1;
    for (const dispose of this.banners) dispose();
    this.banners = [];
    this.foreign = this.awaited;
    // Answers don't say whose they are. Over a new line, none come that were meant for this player.
    if (this.hasLateAnswers) this.feed.reconnect();
    this.news = [];
    this.achievements = [];
    this.setStatus("init");
  }

  private ask() {
    // Accounts in a further currency have none, and neither have sites without the feed.
    if (isChildSession() || !apiFeed.readUrl()) {
      // Until the profile told what account this is, they may have been asked for.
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
    this.questions += 1;
    const question = this.questions;
    // Until there is a connection, another one may have taken its place, or the player may have left.
    this.feed.send(buildGamificationStartCommand(), () => question === this.questions);
  }

  private handleApiMessage(message: Json) {
    if (!isJsonObject(message)) return;
    const { event, rid, ok, data } = message;
    if (event === "achievement_update") {
      if (!siteConfig().features.achievements) return;
      this.takeNews(data);
    }
    if (rid === "RECONNECT") {
      // What was asked before is lost.
      this.hasLateAnswers = false;
      this.awaited = 0;
      this.foreign = 0;
      this.ask();
    } else if (rid === updateName) {
      this.ask();
    } else if (rid === startName || rid === "/gn/start_unauthorised") {
      this.awaited = Math.max(0, this.awaited - 1);
      if (this.foreign > 0) this.foreign -= 1;
      else if (asBoolean(ok) === false) this.fail();
      else this.take(data);
    }
  }

  private takeNews(data: Json | undefined) {
    // The service doesn't hear of a logout, and goes on telling.
    if (!isJsonObject(data) || !currentUserId()) return;
    const unlocked = readAchievements(data).filter(({ completed }) => completed);
    this.news = [...unlocked, ...this.news];
    this.banners = [...this.banners, ...unlocked.map(this.showNotification)];
    this.ask();
  }

  private take(data: Json | undefined) {
    this.disposeOwned("next");
    if (!isJsonObject(data)) return this.setStatus("error");
    const found = readAchievements(data);
    // Where none of them can be read, that doesn't mean that there are none.
    if (found.length === 0 && Object.keys(data).length > 0) return this.setStatus("error");
    // Another answer is on its way: this one may be older than the news.
    if (this.awaited === 0) this.news = [];
    this.achievements = [...found].sort(
      (one, other) => one.position - other.position || (one.id < other.id ? -1 : 1),
    );
    this.setStatus("loaded");
  }

  /** What is there stays there. Guests have nothing to wait for. */
  private fail() {
    this.setStatus("error");
    const retry = currentUserId() ? after(retryPause, () => this.ask()) : () => undefined;
    this.own(retry, "next");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
