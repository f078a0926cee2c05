/*
 * Tests the lists of chosen games through the controllers that own them. The tests play the
 * outside world by hand: `audience.set` announces a player, country or language, `player.load` and
 * `player.forget` a profile and a logout, and `backend.answer` a reply. A list must be watched
 * before it loads. `takeSent` then tells which commands have gone out since its last call, and
 * `shown` which games have arrived.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import type { ContentAudience } from "@/core/content/ContentAudience";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setGeoData } from "@/core/session/geo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import type { ChosenGames } from "./ChosenGames";
import { RecentCasinoGamesController } from "./RecentCasinoGamesController";
import { SuggestedCasinoGamesController } from "./SuggestedCasinoGamesController";
import { TopCasinoGamesController } from "./TopCasinoGamesController";

class Audience extends ChangeNotifier {
  player = { id: "" };

  /** `id` is the player whom the app remembers, `userId` the one who is logged in by now. */
  set(id: string, userId = id) {
    // Both ids must be in place before `notify`, because ChosenGames compares them as soon as it's
    // called.
    setCurrentUserId(userId);
    this.player = { id };
    this.notify();
  }
}

let backend: FakeBackend;
let player: FakePlayer;
let audience: Audience;
let opened: (ChangeNotifier & { start(): void })[];
/** The requests to the content service, and its answers. */
let asked: HttpQuery[];
let answer: (query: HttpQuery, url: string) => unknown;

/**
 * Notes each query before answering, so failed requests count too. As the function is async, an
 * `answer` that throws becomes a rejected promise.
 */
const cms = {
  async fetchCmsJson(url: string, query: HttpQuery) {
    asked.push(query);
    return answer(query, url);
  },
} as unknown as CmsClient;
/**
 * One catalogue can serve all tests, since `cms` looks up `asked` and `answer` anew at each call.
 */
const catalog = new CasinoCatalog(cms);

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  audience = new Audience();
  opened = [];
  asked = [];
  // Asked for "4,9,5" it returns 5, 9, 4: the reversed order shows whether the list is sorted
  // afterwards. Game 7 is one that the catalogue doesn't have.
  answer = ({ ids }) =>
    String(ids)
      .split(",")
      .filter((id) => id !== "7")
      .reverse()
      .map((id) => ({ id: `c${id}`, externalGameId: id }));
});
afterEach(() => {
  for (const controller of opened) controller.dispose();
});

function open<C extends ChangeNotifier & { start(): void }>(
  create: (audience: ContentAudience) => C,
): C {
  const controller = create(audience as unknown as ContentAudience);
  opened.push(controller);
  controller.start();
  return controller;
}

const openSuggested = () =>
  open((audience) => new SuggestedCasinoGamesController(backend, player, cms, catalog, audience));

/**
 * Advancing by 0 ms lets waiting promises settle without moving the clock. It needs fake timers.
 */
async function shown(list: ChosenGames) {
  await vi.advanceTimersByTimeAsync(0);
  return list.games.map(({ externalId }) => externalId);
}

test("recent games load in order after the login, and refresh after each game", async () => {
  const { recentGames } = open(
    (audience) => new RecentCasinoGamesController("slots", backend, player, catalog, audience),
  );
  // The app remembers player 1, but nobody is logged in yet. The two ids differ, so watching sends
  // nothing.
  audience.set("1", "");
  const dispose = recentGames.watch();
  expect(backend.takeSent()).toEqual([]);

  setCurrentUserId("1");
  player.load();
  expect(backend.takeSent()).toMatchObject([{ params: { category_id: 2 } }]);
  const play = (...ids: number[]) =>
    backend.answer("GET_RECENT_CASINO_GAME_IDS", {
      details: { game_ids: ids.map((_id) => ({ _id })) },
    });
  // The catalogue lacks 7 and the second 9 is a repeat, which leaves 9 and 5.
  play(9, 7, 5, 9);
  expect(await shown(recentGames)).toEqual(["9", "5"]);

  dispose();
  // Nobody watches the list now, so a new profile requests nothing. The next `watch` does.
  player.load();
  expect(backend.takeSent()).toEqual([]);
  const leaveAgain = recentGames.watch();
  play(4, 9, 5);
  expect(await shown(recentGames)).toEqual(["4", "9", "5"]);
  leaveAgain();
});

test("after a reconnect a player's list loads once, after the login; a refusal isn't reported", async () => {
  answer = () => ({ id: "5", externalGameId: "5" });
  const { suggestedGames } = openSuggested();
  audience.set("1");
  const dispose = suggestedGames.watch();
  backend.answer("GET_CASINO_SUGGESTED_GAMES", { GameIds: [5] });
  expect(await shown(suggestedGames)).toEqual(["5"]);
  backend.takeSent();

  // A reconnect announces the same player and country. The list must wait for the profile here, or
  // it would load twice.
  audience.set("1");
  expect(backend.takeSent()).toEqual([]);
  player.load();
  expect(backend.takeSent()).toHaveLength(1);
  // A refused refresh leaves the earlier games on the screen.
  backend.refuse("GET_CASINO_SUGGESTED_GAMES");
  expect(await shown(suggestedGames)).toEqual(["5"]);
  dispose();
});

test("a logout clears the suggestions, and late answers are ignored", async () => {
  // The backend names the games by their ids in the catalogue, and the request for one of them fails.
  answer = (_query, url) => {
    // The last part of the address is the catalogue id. The prefix "e" in the answer tells the
    // external id apart from it.
    const id = url.split("/").at(-1);
    if (id === "7") throw new Error("It broke.");
    return { id, externalGameId: `e${id}` };
  };
  const { suggestedGames } = openSuggested();
  audience.set("1");
  const dispose = suggestedGames.watch();
  backend.answer("GET_CASINO_SUGGESTED_GAMES", { GameIds: [5, 7, 9] });
  expect(await shown(suggestedGames)).toEqual(["e5", "e9"]);

  // The profile starts a new request, and the logout comes before its answer.
  player.load();
  player.forget();
  audience.set("");
  expect(await shown(suggestedGames)).toEqual([]);
  // This answers the request made before the logout, so game 3 must not appear.
  backend.answer("GET_CASINO_SUGGESTED_GAMES", { GameIds: [3] });
  expect(await shown(suggestedGames)).toEqual([]);
  dispose();
});

test("the content service recommends slots to guests of each country, and others to a player", async () => {
  // The game's id spells out the player and country of the query, so the list shows which request
  // it came from.
  answer = ({ player_id = "guest", country }) => ({
    games: [{ id: 1, extearnal_game_id: `${player_id}${country}` }],
  });
  const { aiRecommendedGames } = openSuggested();
  const dispose = aiRecommendedGames.watch();
  expect(await shown(aiRecommendedGames)).toEqual(["guest"]);
  setGeoData({ countryCode: "am", isUserFromEu: false, details: {} });
  audience.set("");
  expect(await shown(aiRecommendedGames)).toEqual(["guestAM"]);
  // With a player and an unchanged country, this alone loads nothing: the profile on the next line
  // does.
  audience.set("12");
  player.load();
  expect(await shown(aiRecommendedGames)).toEqual(["12AM"]);
  dispose();
});

// Each row has the end of the test's name, the change made during the first request, and the
// player, language and country that the final answer must carry.
test.each<[string, () => void, string]>([
  ["a guest has logged in", () => audience.set("12"), "12 eng"],
  [
    "the language has changed",
    () => {
      setCurrentLanguageKey("de_DE");
      audience.set("");
    },
    "guest ger",
  ],
  [
    "a player's country is known",
    () => {
      // At the second `audience.set` the player is the same but the country is new, so the list
      // reloads without waiting for another profile.
      audience.set("12");
      player.load();
      setGeoData({ countryCode: "am", isUserFromEu: false, details: {} });
      audience.set("12");
    },
    "12 eng AM",
  ],
])("a slow answer isn't shown once %s", async (_what, change, games) => {
  answer = async ({ player_id = "guest", lang, country }) => {
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    const source = `${player_id} ${lang} ${country}`.trim();
    return { games: [{ id: 1, extearnal_game_id: source }] };
  };
  const { aiRecommendedGames } = openSuggested();
  const dispose = aiRecommendedGames.watch();
  await vi.advanceTimersByTimeAsync(3000);
  change();
  player.load();
  // The first answer is due after 12 s and the one requested after the change at 3 + 12 = 15 s. By
  // now both have come, and only the later may show.
  await vi.advanceTimersByTimeAsync(12_000);
  expect(await shown(aiRecommendedGames)).toEqual([games]);
  dispose();
});

test("top games retry every ten seconds until there are some, while they're watched", async () => {
  answer = () => [];
  const { topSlots } = open((audience) => new TopCasinoGamesController(player, cms, audience));
  const dispose = topSlots.watch();
  await vi.advanceTimersByTimeAsync(20_000);
  // Requests at 0, 10 and 20 s.
  expect(asked).toHaveLength(3);
  answer = () => [{ id: 1 }];
  // The fourth request, at 30 s, brings a game. The later ticks find the list filled and send
  // nothing.
  await vi.advanceTimersByTimeAsync(60_000);
  // Top games are the same for all players: a login doesn't reload them.
  player.load();
  expect([await shown(topSlots), asked.length]).toEqual([["1"], 4]);
  dispose();
});

test("a failed list retries at once when the player comes back", async () => {
  answer = () => {
    throw new HttpError("busy", 503);
  };
  const { aiRecommendedGames } = openSuggested();
  audience.set("1");
  const dispose = aiRecommendedGames.watch();
  await vi.advanceTimersByTimeAsync(20 * 60_000);
  dispose();
  // Counts the failed requests so far, so that the difference below is what the new `watch` has
  // sent.
  const { length } = asked;
  answer = () => ({ games: [{ id: 1, extearnal_game_id: "5" }] });
  const leaveAgain = aiRecommendedGames.watch();
  // One request goes out at once, without waiting for the pause of an earlier retry.
  expect([await shown(aiRecommendedGames), asked.length - length]).toEqual([["5"], 1]);
  leaveAgain();
});
