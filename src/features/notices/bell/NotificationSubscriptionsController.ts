import type { Backend } from "@/core/backend/Backend";
import type { Command, Json } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { siteConfig } from "@/core/config/siteConfig";
import { ensureAccessRight } from "@/core/feedback/ensureAccessRight";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asInteger } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** The backend's name for notifications that a game is over. */
const matchFinished = "MatchFinished";

/** In ms. Debounces the toasts, so that one reports several quick taps. */
const toastPause = 1000;

const toastTypes = { SUBSCRIBED: "success", UNSUBSCRIBED: "informing", FAILED: "error" } as const;

/** The games about whose end the player gets a push message. */
export class NotificationSubscriptionsController extends ChangeNotifier {
  private subscribed: ReadonlyMap<number, boolean> = new Map();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onProfile: () => this.load(), onLogout: () => this.forget() }));
  }

  load() {
    if (!siteConfig().features.subscribeNotifications.enabled) return;
    const request: Command = { command: "get_user_all_game_notifications" };
    this.own(
      this.backend.request(request, (outcome) => {
        if (outcome.status !== "answered" || asInteger(outcome.answer.data.result) !== 0) return;
        const games = readJsonPath(outcome.answer, ["details"], "object") ?? {};
        this.replace(Object.entries(games).map(([id, game]) => [Number(id), isWanted(game)]));
      }),
      "load",
    );
  }

  isSubscribed(gameIds: readonly number[]): boolean {
    return gameIds.some((id) => this.subscribed.get(id));
  }

  /** Optimistic: the bell changes at once, and is reset if the backend refuses or doesn't answer. */
  async setSubscribed(gameIds: readonly number[], isSubscribed: boolean) {
    const player = currentUserId();
    const goOn = () => player === currentUserId() && this.save(gameIds, isSubscribed, true);
    if (await ensureAccessRight("notifications", goOn)) this.save(gameIds, isSubscribed);
  }

  private save(gameIds: readonly number[], isSubscribed: boolean, wasAway = false) {
    const former = gameIds.map((id) => [id, this.subscribed.get(id) === true] as const);
    this.change(gameIds.map((id) => [id, isSubscribed]));
    // The answer to a load in flight wouldn't include this tap.
    this.disposeOwned("load");
    const player = currentUserId();
    const request = buildRequest(gameIds, isSubscribed);
    const onOutcome = ({ status }: RequestOutcome) => {
      if (player !== currentUserId()) return;
      if (status !== "answered") {
        // Players now read "Try again": a late attempt would switch the bell under their finger.
        this.disposeOwned(gameIds.join());
        this.change(former);
      }
      this.tell(status === "answered" ? (isSubscribed ? "SUBSCRIBED" : "UNSUBSCRIBED") : "FAILED");
      this.load();
    };
    // While the player was in the phone's settings, the connection may have died.
    const stop = wasAway
      ? requestUntilAnswered(this.backend, () => request, onOutcome)
      : this.backend.request(request, onOutcome);
    const stopOnce = this.own(stop, gameIds.join());
    if (wasAway) this.own(stopOnce, "return");
  }

  private tell(what: keyof typeof toastTypes) {
    const show = () =>
      showToast(translate(`NOTIFICATIONS.${what}.DESCRIPTION`), {
        title: translate(`NOTIFICATIONS.${what}.TITLE`),
        type: toastTypes[what],
      });
    // Debounced separately, so that a success can't replace the toast about a failure.
    this.own(after(toastPause, show), what === "FAILED" ? "failure toast" : "toast");
  }

  private forget() {
    this.disposeOwned("load", "return");
    this.replace([]);
  }

  private change(news: readonly (readonly [number, boolean])[]) {
    this.replace([...this.subscribed, ...news]);
  }

  private replace(games: readonly (readonly [number, boolean])[]) {
    this.subscribed = new Map(games);
    this.notify();
  }
}

const isWanted = (game: Json | undefined): boolean =>
  isJsonObject(game) &&
  Array.isArray(game.events) &&
  game.events
    .filter(isJsonObject)
    .some((event) => event.event_name === matchFinished && asBoolean(event.is_subscribed));

const buildRequest = (gameIds: readonly number[], isSubscribed: boolean): Command => ({
  command: "set_games_notifications",
  params: {
    game_list: gameIds.map((id) => ({ id })),
    events: [{ event_name: matchFinished, is_subscribed: isSubscribed }],
  },
  rid: `SET_GAMES_NOTIFICATIONS/[${gameIds.join(", ")}]/${isSubscribed}`,
});
