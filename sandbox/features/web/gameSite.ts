import type { Player } from "../../Player";
import { Refusal } from "../../Refusal";
import type { HttpHandler } from "../../Routes";
import type { World } from "../../World";
import { webPage } from "../../webPage";

/** Subdomains of the mini games. Each serves its game at "/". */
const miniGameSites = ["drolun", "fendaris", "kestrom", "pavlet", "wheel"];

const symbols = ["♠", "♥", "♦", "♣", "★"];

/** The win as a multiple of the stake, by the number of equal symbols. */
const factors = [0, 0, 1, 20];

/** A third-party slot machine, opened from the casino or as a mini game. */
export function gameSite(world: World) {
  const random = world.random("games");
  let spins = 0;

  /** Returns `undefined` without a login token: the game then runs in demo mode. */
  function playerWith(token: string | null): Player | undefined {
    if (!token) return undefined;
    const player = [...world.players.values()].find((player) => player.token === token);
    if (!player)
      throw new Refusal(401, { message: "Your session has ended. Open the game again." });
    return player;
  }

  const open =
    (site: string): HttpHandler =>
    ({ query }) => {
      const usualName = site === "wheel" ? "Wonder wheel" : "Three of a Kind";
      return webPage(world.nameGame(Number(query.get("gameId"))) ?? usualName, machine);
    };
  world.route("GET", "/LaunchGame", open("games"), "games");
  for (const site of miniGameSites) world.route("GET", "/", open(site), site);

  for (const site of ["games", ...miniGameSites]) {
    world.route("GET", "/state", ({ query }) => stateOf(playerWith(query.get("token"))), site);
    world.route("POST", "/spin", ({ query }) => spin(query), site);
  }

  const stateOf = (player: Player | undefined) => ({
    player: player?.profile.fields.name ?? null,
    currency: player?.profile.fields.currency ?? null,
    balance: player?.balanceOf() ?? null,
  });

  function spin(query: URLSearchParams) {
    const player = playerWith(query.get("token"));
    const stake = Number(query.get("stake"));
    if (!(stake > 0)) throw new Refusal(400, { message: "Choose a stake." });
    if (player && player.balanceOf() < stake) {
      throw new Refusal(402, { message: "Your money doesn't last for this stake." });
    }
    if (player) world.checkGameStake(player, stake);
    const what = `game ${query.get("gameId")} spin ${++spins}`;
    player?.book(-stake, what);
    const wheels = [0, 1, 2].map(() => random.pick(symbols));
    const win = stake * (factors[4 - new Set(wheels).size] ?? 0);
    if (win > 0) player?.book(win, what);
    return { ...stateOf(player), wheels, stake, win };
  }
}

const machine = `<style>
:root { background: #1b1428; }
body { color: #fff; text-align: center; }
p { color: #b9b1cc; }
output { display: block; margin: 24px 0; }
#wheels { font-size: 56px; line-height: 96px; letter-spacing: 12px; background: #0b0715; border-radius: 14px; }
button, a { display: block; width: 100%; box-sizing: border-box; margin: 12px 0; padding: 12px; border: 0;
  border-radius: 5px; font: 600 16px/24px system-ui; text-decoration: none; color: #fff; background: #362f47; }
#spin { background: #0b8452; }
#stakes { display: flex; gap: 8px; }
#stakes button { margin: 0; }
#stakes [aria-pressed=true] { outline: 2px solid #0fa968; }
[hidden] { display: none; }
</style>
<p id="player"></p>
<output id="wheels">♥★♦</output>
<output id="money"></output>
<div id="stakes"></div>
<button id="spin">Spin</button>
<a data-goal="deposit_url" href="?page=deposit">Deposit</a>
<a data-goal="open_game" hidden>Play for money</a>
<a data-goal="exitURL" hidden>Leave the game</a>
<script>
const find = (id) => document.getElementById(id);
const query = new URLSearchParams(location.search);
const token = query.get("token") || "";
const isForMoney = token !== "" && token !== "undefined" && query.get("openType") !== "fun";
const asked = new URLSearchParams({ gameId: query.get("gameId") || location.host.split(".")[0] });
if (isForMoney) asked.set("token", token);
let points = 1000;
let stake = 1;

function show({ player, currency, balance, wheels, win = 0 }) {
  if (wheels) find("wheels").textContent = wheels.join("");
  if (wheels) points += win - stake;
  const unit = currency ? " " + currency : " points";
  const won = win > stake ? " · You won " + win + unit + "!" : " · Your stake is back";
  const result = wheels && win > 0 ? won : "";
  const who = player ? player + " plays for money" : "You play for money";
  find("player").textContent = isForMoney ? who : "Nobody's money is at stake";
  find("money").textContent =
    (balance === null ? "For fun: " + points : "Your money: " + balance.toFixed(2)) + unit + result;
}
async function ask(path, options) {
  asked.set("stake", stake);
  const answer = await fetch(path + "?" + asked, options);
  const found = await answer.json();
  if (answer.ok) show(found);
  else find("money").textContent = found.message;
  find("spin").disabled = answer.status === 401;
}
function chooseStake(next) {
  stake = next;
  for (const button of find("stakes").children) button.ariaPressed = Number(button.value) === stake;
}
for (const value of [1, 5, 20]) {
  const button = Object.assign(document.createElement("button"), { value, textContent: "Bet " + value });
  button.onclick = () => chooseStake(value);
  find("stakes").append(button);
}
chooseStake(stake);
find("spin").onclick = () => ask("/spin", { method: "POST" });
for (const link of document.querySelectorAll("[data-goal]")) {
  const goal = query.get(link.dataset.goal);
  if (!goal || (link.dataset.goal === "open_game" && isForMoney)) continue;
  link.href = goal;
  link.hidden = false;
}
ask("/state");
</script>`;
