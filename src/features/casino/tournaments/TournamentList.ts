import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { log } from "@/core/diagnostics/log";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { mapLenient, tryToRead } from "@/core/parsing/readLenient";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { parseTournament, type Tournament } from "./Tournament";
import {
  defaultTournamentFilter,
  isSameFilter,
  passesFilter,
  type TournamentFilter,
} from "./TournamentFilter";
import type { TournamentRepository } from "./TournamentRepository";
import type { TournamentType } from "./tournamentCodes";
import { buildTournamentListRequest } from "./tournamentRequests";

/** The tournaments of the casino, or those of sport. */
export class TournamentList extends ChangeNotifier {
  /** Without duplicates, in the backend's order. They stay while they're reloaded, and if that fails. */
  tournaments: readonly Tournament[] = [];
  status: LoadStatus = "init";

  private filter = defaultTournamentFilter;

  constructor(
    private readonly type: TournamentType,
    private readonly backend: Backend,
    private readonly repository: TournamentRepository,
  ) {
    super();
  }

  /** Loads the tournaments that match the filter. Cancels a running request. */
  load(filter: TournamentFilter) {
    // Applies the new filter at once to what is loaded.
    if (!isSameFilter(filter, this.filter)) this.tournaments = filterAll(this.tournaments, filter);
    this.filter = filter;
    const begin = () => {
      this.setStatus("loading");
      return buildTournamentListRequest(this.type, filter);
    };
    this.own(
      requestUntilAnswered(this.backend, begin, (outcome) => this.onOutcome(outcome)),
      "request",
    );
  }

  find(id: number): Tournament | undefined {
    return this.tournaments.find((tournament) => tournament.id === id);
  }

  private async onOutcome(outcome: RequestOutcome) {
    const items = outcome.status === "answered" && readJsonPath(outcome.answer, ["result"], "list");
    const read = (item: Json) => parseTournament(item, this.type);
    const found =
      items && tryToRead(() => mapLenient(items, read, "tournament"), "list of tournaments");
    if (!found) return this.setStatus("error");
    const request = new AbortController();
    const dispose = this.own(() => request.abort(), "request");
    const offered = this.type === "casino" ? await this.keepOffered(found, request.signal) : found;
    if (request.signal.aborted) return;
    dispose();
    // The backend applies the default filter correctly, but doesn't support all that players can choose.
    const isUsual = isSameFilter(this.filter, defaultTournamentFilter);
    const shown = isUsual ? offered : filterAll(offered, this.filter);
    this.tournaments = [...new Map(shown.map((one) => [one.id, one])).values()];
    this.setStatus("loaded");
  }

  /** Leaves out tournaments that this casino doesn't offer: the backend runs them for several. */
  private async keepOffered(found: readonly Tournament[], signal: AbortSignal) {
    try {
      const ids = found.map(({ id }) => id);
      const offered = await this.repository.fetchAvailableTournamentIds(ids, signal);
      return found.filter(({ id }) => offered.includes(id));
    } catch (error) {
      if (!signal.aborted) log("tournaments", `Which ones the casino offers is unknown: ${error}`);
      return found;
    }
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}

const filterAll = (tournaments: readonly Tournament[], filter: TournamentFilter) =>
  tournaments.filter((tournament) => passesFilter(tournament, filter));
