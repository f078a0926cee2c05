/*
 * Serves the players' chat as one page that runs in a frame and talks to its parent by messages.
 * Drawing the page also makes sure that "demo-linked" owns the shared bet, so the id that the page
 * sends back on a click belongs to a bet in the world. The page first reports "initiated" and then
 * waits for an init message, which sets its colours and decides which conversation it shows.
 */
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { describeOutcome } from "../betslip/describeOutcome";

const [multiple, betId] = [2, 7_200_001];

/** The bet that a player shares in the chat: a multiple on three coming games. */
function showBet(world: World) {
  // The world must have the player "demo-linked". Without it this line throws and no page is
  // drawn.
  const { bets } = world.players.get("demo-linked")!;
  // The bet is made at the first draw and kept under its fixed id. Later draws reuse it, so its
  // odds stay as they were, even when prices change or the three games end.
  if (!bets.has(betId)) {
    const games = [...world.sport.games].filter(
      ({ sport, isComing }) => sport.id === 1 && isComing,
    );
    const outcomes = games.slice(0, 3).map((game) => {
      const { item: market, events } = game.market("P1XP2");
      // The market needs at least one event, because the price is read from it right below.
      const event = events[0]!;
      return { event, market, game: game.item, price: Number(event.fields.price) };
    });
    const odds = outcomes.reduce((product, { price }) => product * price, 1);
    // Both sums are rounded down to cents, each from the full product. Prices of 1.85, 2.10 and
    // 1.50 make 5.8275: `k` becomes 5.82 and `possible_win` 29.13, not the 29.10 that 5.82 times 5
    // would give. The 5 here has to equal `amount` below.
    const [k, possible_win] = [odds, odds * 5].map((sum) => Math.floor(sum * 100) / 100);
    const date_time = world.clock.seconds;
    const events = outcomes.map(describeOutcome);
    const bet = { id: betId, type: multiple, amount: 5, currency: "EUR", outcome: 0 };
    bets.set(betId, { ...bet, k, possible_win, date_time, events });
  }
  // The price is text with two decimals, so that odds of 5.8 read "5.80" in the page.
  return { id: betId, price: Number(bets.get(betId)?.k).toFixed(2) };
}

/** A mock of the players' chat for one player: every message gets an answer. */
export function messenger(world: World) {
  // `replace` with a string changes only the first match, so the placeholder may stand in the page
  // just once.
  const draw = () => webPage("Chat", page.replace("SHOWN_BET", JSON.stringify(showBet(world))));
  world.route("GET", "/messenger", draw, "social");
}

/**
 * What the page sends is JSON inside JSON: `value` is itself a string, so the parent parses twice.
 * What it receives is a plain object. The listener is added before "initiated" goes out, so a
 * quick answer isn't missed. Each init empties the list and takes the first case that fits: no
 * token, a game, a chat or view, the form for sharing a bet, then a room. A link ending in
 * "casino" opens "Casino", another link "Sport", and none "All players".
 */
const page = `<style>
h1 { display: none; }
body { display: flex; flex-direction: column; box-sizing: border-box; height: 100vh; padding: 0; font-size: 14px; line-height: 20px; }
header { padding: 12px 16px; border-bottom: 1px solid #8883; }
header b { display: block; }
small { opacity: 0.7; }
ol { flex: 1; margin: 0; padding: 8px; overflow: auto; list-style: none; display: flex; flex-direction: column; }
ol::before { content: ""; flex: 1; }
li > small { display: block; padding: 8px 8px 4px; }
li > div { width: fit-content; max-width: 80%; padding: 8px 12px; border-radius: 10px; background: var(--secondary, #8883); }
li.own > div { margin-inline-start: auto; }
li b { margin-inline-start: 48px; float: inline-end; }
form { display: flex; gap: 8px; padding: 8px; }
form[hidden] { display: none; }
input, button { font: inherit; color: inherit; border: 0; border-radius: 5px; padding: 10px; background: var(--secondary, #8883); }
input { flex: 1; min-width: 0; }
li button { display: block; width: 100%; margin: 8px 0 4px; padding: 8px 48px; border: 1px solid var(--green); background: none; color: var(--green); font-weight: 600; }
</style>
<header hidden><b></b><small></small></header>
<ol></ol>
<form hidden><input name="text" aria-label="Message" placeholder="Write to all" autocomplete="off"><button>Send</button></form>
<script>
const shown = SHOWN_BET;
const [head, list, form] = ["header", "ol", "form"].map((name) => document.querySelector(name));
const tell = (type, data) => {
  const value = JSON.stringify({ type: "social-iframe-" + type, data });
  parent.postMessage(JSON.stringify({ name: "social-iframe-", value }), "*");
};
function add(name, text, isOwn) {
  const item = document.createElement("li");
  item.className = isOwn ? "own" : "";
  const body = document.createElement("div");
  body.append(text);
  item.append(Object.assign(document.createElement("small"), { textContent: isOwn ? "" : name }), body);
  list.append(item);
  item.scrollIntoView();
  return body;
}
function addBet(name, text, action, onclick) {
  const body = add(name, text);
  const button = Object.assign(document.createElement("button"), { textContent: action, onclick });
  body.append(Object.assign(document.createElement("b"), { textContent: shown.price }), button);
  button.scrollIntoView();
}
function openRoom(name, players) {
  head.hidden = false;
  head.firstChild.textContent = name;
  head.lastChild.textContent = players + " players are here";
  add("Tideline, 18:11", "Anyone else with Kestrel Vale tonight?");
  add("old_lantern, 18:12", "Away, with half the team ill? Not me.");
  addBet("Juno 7, 18:14", "Multiple, 3 games", "See this bet", () => tell("sharebet", { id: shown.id }));
  add("Tideline, 18:15", "Brave. I'd leave the last one out.");
}
addEventListener("message", ({ data }) => {
  if (!data || data.type !== "social-iframe-messengerInit") return;
  const { authToken, themeData, gameId, chatId, defaultView, readOnly, initialPage = {} } = data.data;
  for (const [name, color] of Object.entries(themeData)) document.body.style.setProperty("--" + name, color);
  document.documentElement.style.background = themeData.bg;
  document.body.style.color = themeData["primary-txt"];
  list.replaceChildren();
  if (!authToken) return add("Messenger", "Nobody is logged in.");
  form.hidden = readOnly === true;
  const { link = "", dudToken } = initialPage;
  if (gameId) {
    add("Kestrel", "Anybody else on the home side?");
    add("northgate_87", "The next goal decides it.");
  } else if (chatId || defaultView) add("Messenger", chatId ? "Your chat with " + chatId : "Your " + defaultView);
  else if (link.endsWith("/share-bet-form")) {
    add("Messenger", dudToken ? "Write something about your bet, and everybody sees it." : "Which bet?");
  } else openRoom(link.endsWith("casino") ? "Casino" : link ? "Sport" : "All players", link.endsWith("casino") ? 98 : 214);
});
form.onsubmit = (event) => {
  event.preventDefault();
  const text = form.elements.text.value.trim();
  if (!text) return;
  add("You", text, true);
  form.reset();
  setTimeout(() => add("Kestrel", "Let's see!"), 800);
};
tell("initiated");
</script>`;
