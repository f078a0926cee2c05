import type { Backend } from "@/core/backend/Backend";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { HttpError } from "@/core/http/HttpError";
import { currentUserId } from "@/core/session/currentUserId";

export interface NamedGames {
  readonly command: Command;
  readonly readIds: (answer: JsonObject) => readonly string[];
  /** Finds the games with these ids, in their order, as far as the catalogue has them. */
  readonly fetchGames: (ids: readonly string[], signal: AbortSignal) => Promise<readonly Json[]>;
}

/** The games that the backend names for the player. */
export async function fetchNamedGames(
  backend: Pick<Backend, "request">,
  { command, readIds, fetchGames }: NamedGames,
  signal: AbortSignal,
): Promise<readonly Json[]> {
  // It knows nothing of guests.
  if (!currentUserId()) return [];
  const ids = new Set(readIds(await answerTo(backend, command, signal)));
  return fetchGames([...ids], signal);
}

const answerTo = (backend: Pick<Backend, "request">, command: Command, signal: AbortSignal) =>
  new Promise<JsonObject>((resolve, reject) => {
    const dispose = backend.request(command, (outcome) => {
      if (outcome.status === "answered") resolve(outcome.answer.data);
      // No fault of the app's: the list fails as it does without an answer from the catalogue.
      else reject(new HttpError(`${command.command} was ${outcome.status}.`));
    });
    signal.addEventListener("abort", () => {
      dispose();
      reject(signal.reason);
    });
  });
