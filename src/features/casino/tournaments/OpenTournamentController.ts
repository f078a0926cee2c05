import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { onNewSession } from "@/core/backend/sessionEvents";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { every } from "@/core/time/timers";
import { CasinoGamePages } from "../catalog/CasinoGamePages";
import { LatestAnswer } from "./LatestAnswer";
import type { Tournament } from "./Tournament";
import { parseTournamentDetails, parseTournamentStats } from "./TournamentDetails";
import { allTournaments } from "./TournamentFilter";
import { TournamentList } from "./TournamentList";
import type { TournamentRepository } from "./TournamentRepository";
import type { TournamentsController } from "./TournamentsController";
import { buildTournamentDetailsRequest, buildTournamentStatsRequest } from "./tournamentRequests";

/** How often the visible ranking reloads, in ms. */
const rankingAge = 30_000;

/** One tournament. Its id is enough to open it. */
export class OpenTournamentController extends ChangeNotifier {
  /** Stays once it's found, even if the lists no longer have it. */
  tournament?: Tournament;
  readonly games: CasinoGamePages;
  readonly details;
  readonly stats;

  private id = 0;
  /**
   * The tournament lists without the player's filter, which leaves out most tournaments that links lead
   * to.
   */
  private readonly unfiltered: readonly TournamentList[];

  constructor(
    private readonly backend: Backend,
    repository: TournamentRepository,
    private readonly tournaments: TournamentsController,
  ) {
    super();
    this.details = new LatestAnswer(backend, parseTournamentDetails);
    this.stats = new LatestAnswer(backend, parseTournamentStats);
    this.games = new CasinoGamePages((page, signal) =>
      repository.fetchTournamentGames(this.id, page, signal),
    );
    this.unfiltered = (["casino", "sport"] as const).map(
      (type) => new TournamentList(type, backend, repository),
    );
    for (const part of [this.details, this.stats, this.games, ...this.unfiltered]) {
      this.own(() => part.dispose());
    }
  }

  /** Status of `tournament`. `details` and `stats` have their own. */
  get status(): LoadStatus {
    if (this.tournament) return "loaded";
    const statuses = [this.details, ...this.unfiltered].map(({ status }) => status);
    if (!statuses.every(isSettled)) return "loading";
    return this.unfiltered.some(({ status }) => status === "error") ? "error" : "gameNotFound";
  }

  open(id: number) {
    this.id = id;
    const { casino, sport } = this.tournaments;
    for (const source of [casino, sport, this.details, ...this.unfiltered]) {
      this.own(source.addListener(() => this.update()));
    }
    // Whatever makes the lists reload, such as a login, may change this tournament, too.
    this.own(
      casino.addListener(() => {
        if (casino.status === "loading" && this.hasSearched) this.search();
      }),
    );
    this.own(this.tournaments.watch());
    this.own(onNewSession(this.backend, () => this.load()));
    this.load();
  }

  readonly load = () => {
    this.details.request(buildTournamentDetailsRequest(this.id));
    if (!this.tournament && this.unfiltered.some(({ status }) => status === "error")) this.search();
  };

  /** Keeps the ranking up to date. Returns a disposer. */
  followRanking(): Disposer {
    this.loadRanking();
    return this.own(every(rankingAge, this.loadRanking), "ranking");
  }

  readonly loadRanking = () => {
    this.stats.request(buildTournamentStatsRequest(this.id, this.tournament?.tournamentType));
  };

  private get hasSearched(): boolean {
    return this.unfiltered.some(({ status }) => status !== "init");
  }

  private search() {
    for (const list of this.unfiltered) list.load(allTournaments);
  }

  private update() {
    const found = this.find();
    this.tournament = found ?? this.tournament;
    const { casino, sport } = this.tournaments;
    // Searches the unfiltered lists for a tournament that isn't in the filtered ones. That includes one
    // that was shown and has left them: it may have ended, and the page has to say so.
    const isMissing = !found && [casino, sport].every(({ status }) => isSettled(status));
    if (isMissing && !this.hasSearched) this.search();
    this.notify();
  }

  private find(): Tournament | undefined {
    const [ofCasino, ofSport] = this.unfiltered.map((list) => list.find(this.id));
    const listed = this.tournaments.findTournament(this.id) ?? ofCasino ?? ofSport;
    if (listed || !this.unfiltered.every(({ status }) => isSettled(status))) return listed;
    return this.details.value?.tournament;
  }
}

const isSettled = (status: LoadStatus) => status === "loaded" || status === "error";
