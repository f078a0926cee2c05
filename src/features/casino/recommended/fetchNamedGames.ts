import type { Backend } from "@/core/backend/Backend";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { HttpError } from "@/core/http/HttpError";
import { currentUserId } from "@/core/session/currentUserId";

export interface NamedGames {
  readonly command: Command;
  readonly readIds: (answer: JsonObject) => readonly string[];
  /** Fetches the games with these ids, in their order. Those that the catalogue lacks are missing. */
  readonly fetchGames: (ids: readonly string[], signal: AbortSignal) => Promise<readonly Json[]>;
}

/** Fetches the games whose ids the backend lists for the player. */
export async function fetchNamedGames(
  backend: Pick<Backend, "request">,
  { command, readIds, fetchGames }: NamedGames,
  signal: AbortSignal,
): Promise<readonly Json[]> {
  // The backend has no list for guests.
  if (!currentUserId()) return [];
  const ids = new Set(readIds(await answerTo(backend, command, signal)));
  return fetchGames([...ids], signal);
}

const answerTo = (backend: Pick<Backend, "request">, command: Command, signal: AbortSignal) =>
  new Promise<JsonObject>((resolve, reject) => {
    const dispose = backend.request(command, (outcome) => {
      if (outcome.status === "answered") resolve(outcome.answer.data);
      // An `HttpError`, since that isn't reported as a fault of the app.
      else reject(new HttpError(`${command.command} was ${outcome.status}.`));
    });
    signal.addEventListener("abort", () => {
      dispose();
      reject(signal.reason);
    });
  });
