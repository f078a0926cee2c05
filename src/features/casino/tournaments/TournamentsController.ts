import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import { onNewSession } from "@/core/backend/sessionEvents";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { datesOf, type Tournament } from "./Tournament";
import { defaultTournamentFilter, isSameFilter, type TournamentFilter } from "./TournamentFilter";
import { TournamentList } from "./TournamentList";
import type { TournamentRepository } from "./TournamentRepository";
import { buildJoinRequest } from "./tournamentRequests";

/** In ms, until both lists are reloaded after an error. */
const retryPause = 30_000;

/**
 * Delay in ms after a tournament's date, before its list reloads: the backend may change the stage
 * slightly later.
 */
const changeTime = 3000;
/** In ms, a day: timers of more than 24 days would run at once. */
const maxDelay = 86_400_000;

/** The tournaments that a player can find and join. They load while they're shown. */
export class TournamentsController extends ChangeNotifier {
  filter = defaultTournamentFilter;
  readonly casino: TournamentList;
  readonly sport: TournamentList;

  private readonly joins: MoneyRequests<number>;
  /** Player and tournament of each join since the app started: the lists may not show it yet. */
  private readonly joined = new Set<string>();
  private watchers = 0;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    repository: TournamentRepository,
  ) {
    super();
    this.casino = new TournamentList("casino", backend, repository);
    this.sport = new TournamentList("sport", backend, repository);
    this.joins = new MoneyRequests(backend, {
      title: "TOURNAMENTS.DOUBT.TITLE",
      question: "TOURNAMENTS.DOUBT.QUESTION",
      listName: "TOURNAMENTS.DOUBT.LOOK",
      openList: (id) => this.show(id),
    });
    for (const part of [this.casino, this.sport, this.joins]) this.own(() => part.dispose());
  }

  get isCustomFilter(): boolean {
    return !isSameFilter(this.filter, defaultTournamentFilter);
  }

  start() {
    for (const list of [this.casino, this.sport]) {
      this.own(list.addListener(() => this.onList(list)));
    }
    this.own(this.joins.addListener(() => this.notify()));
    const renew = () => this.renew();
    // The lists say which tournaments a player takes part in. So after a reconnect, they reload once the
    // player's login is restored; for guests at once.
    this.own(this.session.follow({ onProfile: renew, onLogout: renew }));
    this.own(onNewSession(this.backend, () => currentUserId() || renew()));
  }

  /** Loads the lists and keeps them up to date. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.watchers += 1;
    if (this.watchers === 1) this.loadTournaments();
    return () => {
      this.watchers -= 1;
    };
  };

  readonly loadTournaments = () => {
    for (const list of [this.casino, this.sport]) list.load(this.filter);
  };

  applyFilter(filter: TournamentFilter) {
    if (isSameFilter(filter, this.filter)) return;
    this.filter = filter;
    this.notify();
    this.renew();
  }

  readonly resetFilter = () => this.applyFilter(defaultTournamentFilter);

  findTournament(id: number): Tournament | undefined {
    return this.casino.find(id) ?? this.sport.find(id);
  }

  hasJoined({ id, participantId }: Tournament): boolean {
    const playerId = currentUserId();
    return playerId !== "" && (participantId === playerId || this.joined.has(keyOf(playerId, id)));
  }

  isJoining(id: number): boolean {
    return this.joins.isUnderWay(id);
  }

  /**
   * May cost money, so call it only from the tap itself. `place`: where the player has tapped, for
   * analytics.
   */
  join(tournament: Tournament, place: string) {
    const { id, name } = tournament;
    if (this.hasJoined(tournament)) return;
    const userId = currentUserId();
    this.joins.send({ id, subject: name }, buildJoinRequest(id), (outcome) => {
      if (outcome.status === "accepted") {
        this.joined.add(keyOf(userId, id));
        logAnalyticsEvent("tournaments_join_success", {
          user_id: userId,
          place,
          tournament_id: String(id),
          tournament_name: name,
        });
      } else if (outcome.status !== "unknown") {
        const { errorAnalytics: error_text, errorText: subtitle } = outcome.answer;
        logAnalyticsEvent("tournaments_join_error", { user_id: userId, place, error_text });
        const title = translate("TOURNAMENTS.ERROR_ALERT.TITLE");
        showAlert(title, { style: "destructive", subtitle, isError: true });
      }
      this.notify();
      this.loadTournaments();
    });
  }

  /**
   * Opens the tournament's own page, which shows whether the player takes part even if the filter hides
   * it from the lists.
   */
  private show(tournamentId: number) {
    this.loadTournaments();
    openPage("TournamentDetailsPage", { tournamentId, place: "join" });
  }

  private onList({ status }: TournamentList) {
    if (status === "error") {
      this.own(
        after(retryPause, () => this.renew()),
        "retry",
      );
    }
    if (status === "loaded") this.awaitChange();
    this.notify();
  }

  /**
   * Reloads when the next registration or tournament begins or ends: players can then do something else
   * with it.
   */
  private awaitChange() {
    const now = Date.now();
    const next = Math.min(
      now + maxDelay,
      ...[...this.casino.tournaments, ...this.sport.tournaments]
        .flatMap(datesOf)
        .filter((date) => date > now),
    );
    this.own(
      after(next - now + changeTime, () => this.renew()),
      "change",
    );
  }

  private renew() {
    if (this.watchers > 0) this.loadTournaments();
  }
}

const keyOf = (playerId: string, tournamentId: number) => `${playerId} ${tournamentId}`;
