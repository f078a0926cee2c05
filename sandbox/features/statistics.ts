/*
 * Invents statistics for teams and shows them in two pages. Nothing is stored: `readSeason`
 * derives a team's season from its id whenever it's needed, so the league table and the comparison
 * agree on wins. The comparison page is static and fetches its rows as JSON from the "/games/:id"
 * route, which `compare` fills.
 */
import { Random } from "../Random";
import { Refusal } from "../Refusal";
import type { Team } from "../sport/Game";
import type { World } from "../World";
import { webPage } from "../webPage";

const football = 1;

const look = `<style>
dl { display: grid; grid-template-columns: 1fr auto 1fr; gap: 8px; text-align: center; }
dt { opacity: 0.7; }
dd { margin: 0; font-weight: 600; }
table { width: 100%; border-collapse: collapse; }
td, th { padding: 8px 4px; border-bottom: 1px solid #8883; text-align: end; font-weight: 400; }
td:nth-child(2), th:nth-child(2) { width: 100%; text-align: start; }
td:last-child { font-weight: 600; }
</style>`;

/** The statistics service's pages: a league's table, and two teams compared. */
export function statistics(world: World) {
  // The parts of the path aren't read: each such address shows the first competition whose sport
  // is football, and there has to be one.
  world.route(
    "GET",
    "/:edition/:language/:password/:key/:sport/:team",
    () => {
      const league = world.sport.competitions.find(({ sport }) => sport.id === football)!;
      return webPage(String(league.item.fields.name), look + drawTable(league.teams));
    },
    "statistics",
  );

  // One page for all games: the game's id is in the URL's fragment, which isn't sent to the server.
  world.route("GET", "/", () => webPage("Statistics", `${look}${comparison}`), "statistics");
  world.route(
    "GET",
    "/games/:id",
    ({ segments }) => {
      const game = [...world.sport.games].find(({ item }) => String(item.id) === segments.id);
      if (!game) throw new Refusal(404, { message: "This game is over" });
      return compare(game.teams);
    },
    "statistics",
  );
}

/** Seeded by the team's id, so that its numbers are always the same. */
function readSeason({ id, name }: Team) {
  // The order of the draws is part of the result: a draw added or moved before others changes the
  // numbers of every team.
  const random = new Random(id);
  // Rounding down would hardly ever give `max` itself, hence the 1 added to the range.
  const draw = (max: number) => Math.floor(random.between(0, max + 1));
  const won = draw(14);
  // Wins and draws share 20 games: after 14 wins, at most 6 draws are left, which makes 3 * 14 + 6
  // = 48 points at best.
  const drawn = draw(20 - won);
  const perGame = () => random.between(0.6, 2.2).toFixed(1);
  return { name, won, points: 3 * won + drawn, scored: perGame(), conceded: perGame() };
}

function drawTable(teams: readonly Team[]): string {
  // `map` makes a new array, so sorting leaves the league's own list alone. The rank comes from
  // the index after sorting; teams with equal points keep their order and get different ranks.
  const rows = teams
    .map(readSeason)
    .sort((one, other) => other.points - one.points)
    .map(({ name, won, points }, index) => [index + 1, name, won, points]);
  const draw = (cells: readonly (string | number)[], tag: string) =>
    `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join("")}</tr>`;
  const head = draw(["", "After 20 games", "Won", "Points"], "th");
  return `<table>${head}${rows.map((row) => draw(row, "td")).join("")}</table>`;
}

function compare(teams: readonly [Team, Team]) {
  const [home, away] = teams.map(readSeason) as [Season, Season];
  // The sum is the same whichever team is at home: ids 12 and 30 give the seed 42 both ways.
  const last = new Random(teams[0].id + teams[1].id);
  const goals = () => Math.floor(last.between(0, 4));
  return [
    [home.name, "", away.name],
    [home.won, "Games won", away.won],
    [home.scored, "Scored a game", away.scored],
    [home.conceded, "Conceded a game", away.conceded],
    ...["7 March", "18 October", "22 February"].map((date) => [goals(), date, goals()]),
  ].map(([home, text, away]) => ({ home, text, away }));
}

type Season = ReturnType<typeof readSeason>;

/**
 * The id is the last part of the fragment: "#/game/42" requests "/games/42". Each row becomes
 * three elements, which fill one line of the three-column grid.
 */
const comparison = `<h2>This season, and the last games against each other</h2>
<dl></dl>
<script>
const list = document.querySelector("dl");
const write = (tag, textContent) =>
  list.append(Object.assign(document.createElement(tag), { textContent }));
fetch("/games/" + location.hash.split("/").at(-1)).then(async (answer) => {
  const found = await answer.json();
  if (!answer.ok) return write("dt", found.message);
  for (const { home, text, away } of found) {
    write("dd", home);
    write("dt", text);
    write("dd", away);
  }
});
</script>`;
