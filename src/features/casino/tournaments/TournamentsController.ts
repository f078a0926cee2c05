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

/** After an error both lists are asked for again. */
const retryPause = 30_000;

/** So long after a date the backend surely knows of it, in milliseconds. */
const changeTime = 3000;
/** No timer waits for weeks. */
const maxDelay = 86_400_000;

/** The tournaments that a player finds and joins. They load while somebody looks at them. */
export class TournamentsController extends ChangeNotifier {
  filter = defaultTournamentFilter;
  readonly casino: TournamentList;
  readonly sport: TournamentList;

  private readonly joins: MoneyRequests<number>;
  /** Who has joined what since the app started: the lists may not know it yet. */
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
    // A player's answers tell what they take part in, so after a break their login comes first.
    this.own(this.session.follow({ onProfile: renew, onLogout: renew }));
    this.own(onNewSession(this.backend, () => currentUserId() || renew()));
  }

  /** Keeps the lists loaded and up to date until the returned end. */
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

  /** It may cost money: call it from the tap itself. `place` is where that was, for the statistics. */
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

  /** Its own page knows whether the player takes part, whatever the lists are filtered by. */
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

  /** When a registration or a tournament begins or ends, players can do something else with it. */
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
