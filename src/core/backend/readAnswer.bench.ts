/*
 * Compares `readAnswer` with bare `JSON.parse` on the same text, to show what checking and
 * classifying a message cost on top of parsing it.
 */
import { compare } from "../../../scripts/bench/compare";
import { readAnswer } from "./readAnswer";

const games = Array.from({ length: 200 }, (_, id) => [
  id,
  { id, team1_name: `Home ${id}`, team2_name: `Away ${id}`, start_ts: 1_773_500_000 + id, type: 1 },
]);
const frame = JSON.stringify({
  rid: "games",
  code: 0,
  data: { subid: "17", data: { game: Object.fromEntries(games) } },
});

compare(
  "Reading an answer with 200 games, to JSON.parse alone",
  () => readAnswer(frame),
  () => JSON.parse(frame),
);
