import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import type { Command, Json, JsonMap } from "@/core/backend/protocol";
import { currentUserId } from "@/core/session/currentUserId";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";

interface Question {
  readonly command: Command;
  readonly readIds: (answer: JsonMap) => readonly string[];
}

/** The games that the backend names for the player, in its order, as far as the catalogue has them. */
export async function fetchNamedGames(
  backend: Pick<Backend, "ask">,
  catalog: CasinoCatalog,
  { command, readIds }: Question,
  signal: AbortSignal,
): Promise<readonly Json[]> {
  // It knows nothing of guests.
  if (!currentUserId()) return [];
  const ids = [...new Set(readIds(await answerTo(backend, command, signal)))];
  const games = new Map<string, Json>();
  for (const game of await catalog.fetchGamesByIds(ids, signal)) {
    const id = isMap(game) ? String(game.externalGameId ?? game.id) : "";
    if (!games.has(id)) games.set(id, game);
  }
  return ids.flatMap((id) => games.get(id) ?? []);
}

const answerTo = (backend: Pick<Backend, "ask">, command: Command, signal: AbortSignal) =>
  new Promise<JsonMap>((resolve, reject) => {
    const end = backend.ask(command, (outcome) => {
      if (outcome.status === "answered") resolve(outcome.answer.data);
      else reject(new Error(`${command.command} was ${outcome.status}.`));
    });
    signal.addEventListener("abort", () => {
      end();
      reject(signal.reason);
    });
  });
