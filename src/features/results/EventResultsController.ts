/*
 * Loads the outcomes of one game into a `BackendResource`, which pages read through `lines`.
 * `open` stores the id first and then loads.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type EventResultLine, parseEventResultLines } from "./parseEventResultLines";
import { buildEventResultsRequest } from "./resultsRequests";

/** The winning outcomes of one game. Each page creates its own instance. */
export class EventResultsController extends ChangeNotifier {
  readonly lines: BackendResource<readonly EventResultLine[]>;
  private gameId = "";

  constructor(backend: Backend) {
    super();
    // Reads `gameId` when called, so one resource can serve whichever game was opened last.
    const build = () => buildEventResultsRequest(this.gameId);
    this.lines = new BackendResource(backend, build, parseEventResultLines, []);
    this.own(() => this.lines.dispose());
  }

  open(gameId: string) {
    this.gameId = gameId;
    this.lines.load();
  }
}
