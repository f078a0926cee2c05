/*
 * Asks the backend for the sums of the current session and keeps them as a resource. `start` has
 * to be called to keep them current; until an answer has been read, the value is undefined, which
 * is not the same as sums of 0.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** The player's balance at the login, and their stakes and profit since. */
export interface SessionInfo {
  readonly startBalance: number;
  readonly totalStake: number;
  readonly profit: number;
}

const request = {
  command: "get_client_current_session_info",
  params: {},
  rid: "USER_GET_SESSION_INFO",
};

export class SessionInfoController extends ChangeNotifier {
  readonly info: BackendResource<SessionInfo | undefined>;

  constructor(backend: Backend) {
    super();
    // The last argument is the value before the first answer.
    this.info = new BackendResource<SessionInfo | undefined>(backend, request, readInfo, undefined);
    this.include(this.info);
  }

  start() {
    this.own(this.info.keepCurrent());
  }
}

function readInfo(answer: CustomCorvexAnswer): SessionInfo {
  // A field that the answer lacks counts as 0, so a partial answer still gives a complete
  // `SessionInfo`.
  const read = (name: string) => Number(readJsonPath(answer, ["details", name], "number") ?? 0);
  return {
    startBalance: read("StartBalance"),
    totalStake: read("TotalStake"),
    profit: read("Profit"),
  };
}
