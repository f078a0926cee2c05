/*
 * Answers requests for popups, header notices, news and their pictures, and sends notifications to
 * connected players. The lists are fixed and go out whole, with `showTo` and `showOnPages` left
 * for the receiver to apply. Two sandbox routes find a player by name, build one notification
 * under a numeric key, and tell it to each connection of that player. The commands work on the
 * caller's own player instead, found with `playerOf`, which refuses a connection that has none.
 */
import { isJsonObject } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { playerOf } from "./players";

/** A simple picture. Tests only need it to load. */
const picture = (ground: string, disc: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 400"><path fill="${ground}" d="M0 0h600v400H0z"/><circle cx="180" cy="250" r="210" fill="${disc}" fill-opacity=".5"/><circle cx="430" cy="150" r="120" fill="${disc}"/></svg>`;

/**
 * Drawn once, when the module loads, and looked up by the last part of the path: /notices/summer
 * finds "summer".
 */
const pictures: Readonly<Record<string, string>> = {
  summer: picture("#0B4634", "#FFBE3D"),
  casino: picture("#3B1045", "#F0479F"),
};

/** Values of `showTo`: who gets a popup. */
const everybody = 0;
const players = 1;
const guests = 2;

/**
 * A function, because the links inside the popups need the host of the request. Fields may be
 * absent: 103 has no `type`, and 104 has no `content`.
 */
const popups = (host: string) => [
  {
    id: 101,
    showTo: guests,
    title: "A free bet for your first deposit",
    content: "<p>Join today, pay in &euro;10 or more and bet &euro;5 on us.</p><p>18+ only.</p>",
    showOnPages: ["home"],
    type: "per_page",
    repeatTime: 24,
  },
  {
    id: 102,
    showTo: players,
    title: "Summer cup",
    content: `<img src="http://${host}/notices/summer" alt="">`,
    href: `http://${host}/competition/1`,
    showOnPages: ["Home", "a place that is gone"],
    type: "per_page",
    repeatTime: 0,
  },
  {
    id: 103,
    showTo: everybody,
    title: "New tables tonight",
    content: `<img src="http://${host}/notices/casino" alt="">`,
    showOnPages: ["casino", "live_casino"],
  },
  { id: 104, showTo: players, title: "For you alone", showOnPages: ["live"], type: "crm" },
  { id: 105, showTo: players, title: "Advertising", showOnPages: ["promotions"], repeatTime: 0 },
  {
    id: 106,
    showTo: players,
    title: "Welcome!",
    content: "Good luck.",
    type: "after_registration",
    // Limits the popup to a type of profile that no player here has: it would otherwise welcome old
    // players on the home page.
    customProfileTypes: [99],
  },
  // Invalid entries, as editors make them; the app must skip them.
  { id: "new", title: "Never seen", showOnPages: ["home"] },
  { title: ["Never seen"], showOnPages: "home" },
];

/**
 * The entry with a text as its id is as invalid as the last two popups. It stands before valid
 * ones, so a reader that stops there would miss 202 and 203.
 */
const headerInfo = [
  { id: "new", title: "Never seen" },
  {
    id: 202,
    showTo: guests,
    title: "New here?",
    content: "<p>Players who <b>join this week</b> get their first bet back if it loses.</p>",
  },
  {
    id: 203,
    showTo: players,
    title: "Payments",
    content:
      "<p>On Sunday night, from 2 to 4 o'clock, our bank does its homework. Deposits and withdrawals take a little longer until then.</p>",
  },
];

const whatsNew = [
  {
    id: 301,
    title: "Sell a bet in part",
    content:
      "<p>Take out some of the money and leave the rest of the bet running.</p><ul><li>Open “My bets”.</li><li>Choose how much.</li></ul>",
  },
  { id: "new", title: "Never seen" },
  {
    id: 303,
    title: "Your teams in one place",
    content: "<p>Pick up to ten teams, and their games stand on a page of their own.</p>",
  },
  {
    id: 304,
    title: "Dark or light: the app has new colours, easy on your eyes at night",
    content: "<p>Choose them under “Settings”, “Theme”.</p>",
  },
];

/** The editors' messages to players: popups, notices above the pages, and news about the app. */
export function notices(world: World) {
  const base = "/api/public/v1/:language/partners/:partner";
  world.route("GET", `${base}/popups`, ({ host }) => ({ data: popups(host) }));
  world.route("GET", `${base}/notifications/header_info`, () => ({ data: headerInfo }));
  world.route("GET", `${base}/notifications/whats_new`, () => ({ data: whatsNew }));
  world.route("GET", "/notices/:picture", ({ segments }) => {
    const found = pictures[segments.picture ?? ""];
    if (!found) throw new Refusal(404, { message: "No such picture" });
    return found;
  });

  world.command("update_client_gdpr_terms", (params, connection) => {
    playerOf(connection).change(params);
    return { result: 0 };
  });

  world.command("mark_as_read_notification", ({ notification_id: id }, connection) => {
    const player = playerOf(connection);
    // Comes after `playerOf`, so a connection without a player gets the login refusal first. An id
    // sent as text, such as "9104", is refused too.
    if (typeof id !== "number") throw new Refusal(codes.badRequest);
    // The key is the one under which the notification was sent, so popup 104 is marked with 9104.
    // Only the calling connection is told, while the routes below go through all connections of a
    // player.
    connection.tell(player.notifications, { [id]: null });
    return { result: 0 };
  });

  // Notifies one player of cashback, without paying it: POST { "Amount": 12.5, "CurrencyId": "USD" }.
  world.route("POST", "/sandbox/players/:username/cashback", ({ segments, body }) => {
    const player = world.players.get(segments.username ?? "");
    if (!player || !isJsonObject(body)) throw new Refusal(404, { message: "No such player" });
    // The body is spread last, so a `RewordDate` or `Text` in it replaces the default, and its
    // other fields are added as they are.
    const cashback = { RewordDate: new Date(world.clock.now).toISOString(), Text: "", ...body };
    // The key is the world's time in seconds, so two cashbacks within the same second share one
    // key.
    const news = { [world.clock.seconds]: { cashback } };
    for (const connection of world.connections) {
      // A player without a connection is told nothing, but the route still answers with the news.
      if (connection.player === player) connection.tell(player.notifications, news);
    }
    return news;
  });

  // Sends one player a popup: POST { "popup": 104 }. It appears on the page of live games.
  world.route("POST", "/sandbox/players/:username/notices", ({ segments, body }) => {
    const player = world.players.get(segments.username ?? "");
    // The cast checks nothing at run time. A null body or a missing `popup` gives undefined, which
    // the next line refuses.
    const id = (body as { readonly popup?: number } | null)?.popup;
    if (!player || typeof id !== "number") throw new Refusal(404, { message: "No such player" });
    // Popup 104 gets the key 9104, while `Id` stays 104. The id isn't looked up in the list of
    // popups.
    const news = { [9000 + id]: { Id: id, ClientId: player.profile.id } };
    for (const connection of world.connections) {
      if (connection.player === player) connection.tell(player.notifications, news);
    }
    return news;
  });
}
