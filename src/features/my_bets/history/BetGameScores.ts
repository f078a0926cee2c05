/*
 * Keeps scores, finished flags and live texts in the listed bets up to date. Live texts come
 * through a subscription to the games still open, while scores come from a single request for all
 * games. Both paths end in `changeSelections` of the shared bet records, followed by a
 * notification. The list of games is taken when `follow` or `loadScores` is called, so both must
 * be called again after the bets change.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asInteger, asText } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { DudRecords } from "./DudRecords";

/** The current scores and results of the games in the player's bets. */
export class BetGameScores extends ChangeNotifier {
  isLoadingScores = false;
  private readonly live: TreeSubscription;

  constructor(
    private readonly backend: Backend,
    private readonly bets: DudRecords,
  ) {
    super();
    // One handler serves full trees and updates alike, because it merges: whatever a tree lacks
    // leaves the selections as they are.
    const takeTexts = (tree: JsonObject) => this.takeTexts(tree);
    this.live = new TreeSubscription(backend, { replaceAll: takeTexts, applyUpdate: takeTexts });
    this.own(() => this.live.dispose());
  }

  /** Subscribes to the open games of all listed bets, and unsubscribes from others. */
  follow() {
    const games = listGames(this.bets.all, ({ status }) => status === "notResulted");
    // With no open games there is nothing to ask for, so the subscription is closed instead of
    // being opened with an empty id list.
    if (games.length > 0) this.live.open(() => buildOpenGamesRequest(games));
    else this.live.close();
  }

  close() {
    this.live.close();
    this.disposeOwned("scores");
    // Reset by hand, since the callback that normally does it belongs to the request just
    // disposed.
    this.isLoadingScores = false;
  }

  loadScores() {
    const games = listGames(this.bets.all, () => true);
    // Stays false for an empty list, as no request is sent then whose outcome could end the
    // loading.
    this.isLoadingScores = games.length > 0;
    if (games.length === 0) return;
    const dispose = this.backend.request(buildMatchScoresRequest(games), (outcome) => {
      this.isLoadingScores = false;
      if (outcome.status === "answered") {
        this.takeScores(readJsonPath(outcome.answer, ["details"], "list") ?? []);
      }
      // Runs for failed requests too, so that observers learn that the loading has ended.
      this.notify();
    });
    this.own(dispose, "scores");
  }

  private takeScores(raw: readonly Json[]) {
    const games = new Map<number | undefined, JsonObject>();
    for (const game of objectsOf(raw)) {
      const id = asInteger(game.match_id);
      // If the answer lists a game twice, the first entry wins. Entries without a readable id
      // share the key `undefined`, which no selection's numeric id matches.
      if (!games.has(id)) games.set(id, game);
    }
    this.bets.changeSelections((selection) => {
      // A game missing from the answer yields an empty object, so `update` gets no values and the
      // selection keeps its earlier score.
      const { score, is_match_finished: isMatchFinished } = games.get(selection.gameId) ?? {};
      return update(selection, {
        score: asText(score),
        isMatchFinished: asBoolean(isMatchFinished),
      });
    });
  }

  /** A game that is no longer offered keeps its last text. */
  private takeTexts({ game: games }: JsonObject) {
    if (!isJsonObject(games)) return;
    this.bets.changeSelections((selection) => {
      // The tree keys games by id. An entry that is missing or null gives no text, and `update`
      // then leaves the old one in place.
      const game = games[selection.gameId];
      const text = isJsonObject(game) ? game.text_info : undefined;
      return update(selection, { matchInfo: asText(text) });
    });
    this.notify();
  }
}

type SelectionDelta = Pick<DudRecordSelection, "matchInfo" | "score" | "isMatchFinished">;

/**
 * Merges the delta: fields that are `undefined` in it keep their value. Returns the same object if
 * nothing has changed.
 */
function update(selection: DudRecordSelection, delta: SelectionDelta): DudRecordSelection {
  // With a stored score of "1:0" and a delta of score "1:1" and `matchInfo` undefined, only
  // `score` is listed here, and the text survives.
  const changed = (Object.keys(delta) as (keyof SelectionDelta)[]).filter(
    (name) => delta[name] !== undefined && delta[name] !== selection[name],
  );
  // `DudRecords` compares selections to decide whether to replace a bet, so a needless copy here
  // would make an unchanged bet look changed.
  if (changed.length === 0) return selection;
  return { ...selection, ...Object.fromEntries(changed.map((name) => [name, delta[name]])) };
}

/** Each game once, in the order of the bets. */
const listGames = (
  bets: readonly DudRecord[],
  isMeant: (selection: DudRecordSelection) => boolean,
): readonly number[] => [
  ...new Set(bets.flatMap(({ selections }) => selections.filter(isMeant).map(gameOf))),
];

const gameOf = ({ gameId }: DudRecordSelection) => gameId;

const buildMatchScoresRequest = (gameIds: readonly number[]): Command => ({
  command: "get_match_scores",
  params: { match_id_list: gameIds },
  rid: "MATCH_RESULTS",
});

const buildOpenGamesRequest = (gameIds: readonly number[]): Command => ({
  command: "get",
  params: {
    weight: true,
    source: "betting",
    what: { game: ["text_info"] },
    where: { game: { id: { "@in": gameIds } } },
  },
  rid: "SUBS_OPEN_BETS_SCORE",
});
