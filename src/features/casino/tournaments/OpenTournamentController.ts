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

/** How old a ranking gets that somebody looks at. */
const rankingAge = 30_000;

/** One tournament, wherever its page was opened from: nothing but its id has to be known. */
export class OpenTournamentController extends ChangeNotifier {
  /** Once it is known, it stays, also when the lists no longer have it. */
  tournament?: Tournament;
  readonly games: CasinoGamePages;
  readonly details;
  readonly stats;

  private id = 0;
  /** For one that the player's filter leaves out of the lists, as most do that links lead to. */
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

  /** Whether the tournament itself is there; its details and its ranking have their own. */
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
    // Whatever the lists are asked anew for, such as a login, concerns this one, too.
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

  /** Keeps the ranking up to date until the returned end. */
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
    // One that has ended meanwhile is missing, too: the page has to say so.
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
