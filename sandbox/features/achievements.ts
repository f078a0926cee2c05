/*
 * Tracks each player's achievements in a book and reports them over a socket. A start message
 * links the connection to the player whose token it carries and answers with all plans; later
 * messages mark single achievements as seen or opened. A timer compares the player's bets with the
 * book and pushes newly unlocked plans to each of that player's connections. Books outlive
 * connections, so progress is kept when a player reconnects.
 */
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import type { AuxiliaryConnection } from "../AuxiliaryEndpoint";
import type { PlacedBet, Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import { Refusal } from "../Refusal";
import { webPage } from "../webPage";
import { drawAchievement } from "./achievements/drawAchievement";
import { type Plan, plans } from "./achievements/plans";
import type { Feature } from "./allFeatures";
import { motifs } from "./content/motifs";

/** Interval in ms between checks for new bets. Long enough that players first see their bet accepted. */
const pause = 6000;

/** One player's progress with all achievements. */
interface Book {
  /** New accounts start without any progress. */
  readonly hasPast: boolean;
  /** Time in seconds; earlier bets don't count. */
  readonly since: number;
  /** How many of the player's bets have counted so far. */
  bets: number;
  /**
   * Ids that the client reported with `is_new` false; they are no longer described as new.
   */
  readonly seen: Set<string>;
  /**
   * Ids of unlocked achievements that the player has already looked at, as far as the client
   * reported it or the history implies it.
   */
  readonly opened: Set<string>;
}

/** The achievements service. It pushes progress over a web socket of its own. */
export const achievements: Feature = (world) => {
  const books = new Map<Player, Book>();
  const playersOf = new Map<AuxiliaryConnection, Player>();

  // Makes the book on first use, and that moment becomes `since`: bets placed earlier never count
  // towards it.
  function bookOf(player: Player): Book {
    const known = books.get(player);
    if (known) return known;
    const { hasPast } = player;
    const since = world.clock.seconds;
    // Achievements reached in the past count as opened, so that players with a history don't find
    // them all waiting to be opened.
    const opened = new Set(plans.filter(isReached).map(({ id }) => id));
    const book = { hasPast, since, bets: 0, seen: new Set<string>(), opened };
    books.set(player, book);
    return book;
  }

  // An empty token finds nobody, even if a player's own token is empty.
  const findPlayer = (token: Json | undefined) =>
    [...world.players.values()].find((player) => token !== "" && player.token === token);

  const feed = world.socket("/api", ({ rid = null, params }, connection) => {
    const { auth_token, lang, achievement_id, is_new, is_opened } = isJsonObject(params)
      ? params
      : {};
    const player = findPlayer(auth_token);
    if (!player) return { rid, ok: false };
    const book = bookOf(player);
    if (rid === "/gn/v2/start") {
      playersOf.set(connection, player);
      connection.language = String(lang);
      return { rid, ok: true, data: describe(plans, book) };
    }
    // Any message other than the start is about one achievement. `ok` tells whether a plan has
    // that id.
    const id = String(achievement_id);
    if (is_new === false) book.seen.add(id);
    if (is_opened === true) book.opened.add(id);
    return { rid, ok: plans.some((plan) => plan.id === id) };
  });

  world.clock.every(pause, () => {
    // Closed connections are dropped here, before the check, so a player without an open one makes
    // no progress until the next start message.
    for (const connection of playersOf.keys()) {
      if (!feed.connections.has(connection)) playersOf.delete(connection);
    }
    // The set makes sure that a player with two open connections advances once per check, not
    // twice.
    for (const player of new Set(playersOf.values())) {
      const book = bookOf(player);
      const isOlder = ({ date_time }: PlacedBet) => Number(date_time) < book.since;
      const placed = [...player.bets.values()].filter((bet) => !isOlder(bet));
      if (placed.length <= book.bets) continue;
      // Counts one bet per check even if more are waiting. After three quick bets the book goes
      // through 1, 2 and 3 in three checks, so the strict comparison below doesn't skip a plan,
      // and unlocks arrive one after another.
      book.bets += 1;
      const unlocked = plans.filter(({ bet }) => bet === book.bets);
      if (unlocked.length === 0) continue;
      const news = { event: "achievement_update", data: describe(unlocked, book) };
      for (const [connection, owner] of playersOf) if (owner === player) connection.tell(news);
    }
  });

  // Serves the addresses that `describeOne` builds. Any state other than "unlocked" gives the
  // locked picture.
  world.route("GET", "/pictures/achievements/:id/:state", ({ segments: { id, state } }) => {
    const plan = plans.find((plan) => plan.id === id);
    if (!plan) throw new Refusal(404, { message: "No such picture" });
    return drawAchievement(motifs[plan.motif], state === "unlocked");
  });

  /** The achievements' web site, for brands that show it instead of the app's own pages. */
  world.route(
    "GET",
    "/",
    ({ query }) => {
      const name = findPlayer(query.get("token") ?? "")?.profile.fields.name;
      return webPage(
        "Achievements",
        `<p>${name ? `These are ${name}'s.` : "Log in to see yours."}</p>
<p><a href="?page=deposit">Deposit</a></p>
<p><a href="/casino/slots">Slots</a></p>`,
      );
    },
    "achievements",
  );

  const describe = (some: readonly Plan[], book: Book): JsonObject =>
    Object.fromEntries(some.map((plan) => [plan.id, describeOne(plan, book)]));

  function describeOne(plan: Plan, { hasPast, bets, seen, opened }: Book): JsonObject {
    const { id, bet, target, title, task, praise } = plan;
    // There are two ways to complete a plan: through the history, or through bets counted since
    // the book was made. A plan with `bet` 3 is complete from the third counted bet on, also for
    // new accounts.
    const completed = (hasPast && isReached(plan)) || (bet !== undefined && bet <= bets);
    const picture = `http://${world.host}/pictures/achievements/${id}`;
    // With a target of 10 and a progress of 4, `origin` is 4 for a player with a history, 0 for a
    // new account and 10 once completed; without a target, completion gives 1. `is_opened` is
    // false only for a completed achievement that isn't in `opened`.
    return {
      completed,
      enabled: true,
      final: target,
      image_locked_cdn: `${picture}/locked`,
      image_unlocked_cdn: `${picture}/unlocked`,
      is_new: plan.isNew === true && !seen.has(id),
      is_opened: !completed || opened.has(id),
      origin: completed ? (target ?? 1) : hasPast ? plan.progress : 0,
      position: plans.indexOf(plan) + 1,
      section: "all",
      sportId: null,
      text_locked: task,
      text_unlocked: praise,
      title,
    };
  }
};

/** Whether players with a history (`hasPast`) start with this achievement unlocked. */
const isReached = ({ target, progress }: Plan) => target !== null && progress >= target;
